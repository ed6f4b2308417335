/*
 * Shows a message in one of four labels, chosen by the kind of note, near a given screen position.
 * The public methods differ only in the label that they hand to the private `Show`, which sets the
 * text, measures the label and moves it so that it stays on the screen. `Init` has to come first,
 * since notes are refused while their root is inactive.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Shows short notes over everything else, at the place on the screen that they are about.</summary>
public sealed class NotifyManager : ManagerBase
{
    /// <summary>Part of the screen's height that they keep from its edges.</summary>
    private const float ScreenMargin = 0.02f;

    [Authored] private SceneObject _notifiesRoot;
    [Authored] private LabelNotifyController _simpleNotify;
    [Authored] private LabelNotifyController _goodNotify;
    [Authored] private LabelNotifyController _badNotify;
    [Authored] private LabelNotifyController _completeNotification;

    /// <summary>For views that have floating notes of their own.</summary>
    public Transform NotifyRoot => _notifiesRoot.Transform;

    public void Init() => _notifiesRoot.SetActive(true);

    public void ShowSimple(string message, Vector3 position) => Show(_simpleNotify, message, position);

    public void ShowGood(string message, Vector3 position) => Show(_goodNotify, message, position);

    public void ShowBad(string message, Vector3 position) => Show(_badNotify, message, position);

    public void ShowComplete(string message, Vector3 position) => Show(_completeNotification, message, position);

    public void Hide()
    {
        foreach (var label in (LabelNotifyController[])[_simpleNotify, _goodNotify, _badNotify, _completeNotification])
            label.Hide();
    }

    private void Show(LabelNotifyController label, string message, Vector3 position)
    {
        if (!_notifiesRoot.ActiveSelf)
        {
            Stage.Log.Error("NotifyManager: not inited!");
            return;
        }

        label.Show(message);
        // The label's size depends on the text just set, so the layout is rebuilt before it is
        // measured.
        Stage.Ui.RebuildAll();
        var margin = new Vector2(ScreenMargin * Stage.Screen.Size.Y);
        // Capped at half the screen, or a large label would make the lower bound of the clamp
        // exceed the upper one. On a 1000 by 500 screen the margin is 10; a label of 200 by 40
        // gives (110, 30), so X stays within 110 to 890 and Y within 30 to 470.
        var half = Vector2.Min(((Rect)label.Transform).ScreenArea().Size / 2 + margin, Stage.Screen.Size / 2);
        var onScreen = Vector2.Clamp(new Vector2(position.X, position.Y), half, Stage.Screen.Size - half);
        label.Transform.Position = new Vector3(onScreen, label.Transform.Position.Z);
    }
}
