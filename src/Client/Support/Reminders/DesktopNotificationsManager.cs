using Murvel.Client.Interface;
using Murvel.Platform.Diagnostics;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Storage;
using Murvel.Platform.Ui;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

/// <summary>
/// Shows reminders on the desktop while the game runs in a minimised window. At its end the system takes them over, where it can.
/// </summary>
public sealed class DesktopNotificationsManager(Stage stage, IDesktopNotifier notifier) : NotificationsManager(stage.Log)
{
    /// <summary>The preference that switches them off.</summary>
    public const string DisabledKey = "reminders_disabled";

    private readonly List<(string Id, double Time, string Title, string Text)> _waiting = [];

    /// <summary>Of the reminder that was clicked, until the next frame.</summary>
    private string? _clicked;

    public override bool IsNotificationsEnabled => stage.Preferences.GetInt(DisabledKey) == 0;

    public override void ClearAll()
    {
        stage.Log.Info("[Notifications]CancelAllNotifications");
        _waiting.Clear();
        notifier.CloseAll();
    }

    public override void Begin() => notifier.ShowLater([]);

    public override void End()
    {
        SetPaused(true);
        notifier.ShowLater([.. _waiting.Select(due => new Reminder(TimeSpan.FromSeconds(due.Time - stage.Time.RealNow), due.Title, due.Text))]);
        ClearAll();
    }

    public override void Update()
    {
        if (Interlocked.Exchange(ref _clicked, null) is { } id)
        {
            stage.Display?.BringBack();
            Respond(id);
        }

        for (var i = _waiting.Count - 1; i >= 0; i--)
        {
            var due = _waiting[i];
            if (due.Time > stage.Time.RealNow)
                continue;
            _waiting.RemoveAt(i);
            stage.Log.Info("[Notifications]Show notification " + due.Id);
            notifier.Show(due.Title, due.Text, () => _clicked = due.Id);
        }
    }

    protected override void Schedule(string id, TimeSpan delay, string title, string text)
    {
        // The desktop turns right-to-left texts by itself.
        TextHelper.FixRTLIfNeeded(ref title);
        TextHelper.FixRTLIfNeeded(ref text);
        _waiting.Add((id, stage.Time.RealNow + delay.TotalSeconds, title, text));
        stage.Log.Info($"[Notifications]Schedule notification {id} on {DateTime.Now + delay} title: {title} text: {text}");
    }
}
