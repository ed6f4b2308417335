using Murvel.Client.Items;
using Murvel.Model.Home;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Tells what a page of the Log that has filled up by itself teaches the player.</summary>
public sealed class LogPageNotifyView : NotifyView
{
    /// <summary>The Log itself lists the rest.</summary>
    private const int Names = 3;

    [Authored] private Text _taught;

    public override void Show(BattleNotificationModel model)
    {
        var taught = ((LogPageNotificationModel)model).Taught;
        var names = string.Join(", ", taught.Take(Names).Select(it => it.GetLocalizedName(World)));
        _taught.SetLocalizedText(taught.Count > Names ? names + " …" : names);
        Manager.SoundManager.PlaySound(UiSounds.Ding);
    }
}

public sealed class LogPageNotificationModel(IReadOnlyList<TechnologyDescription> taught) : BattleNotificationModel
{
    public IReadOnlyList<TechnologyDescription> Taught { get; private set; } = taught;

    public override float AnimationDuration => 6;

    /// <summary>Pages that fill up one after the other are one piece of news.</summary>
    public override bool TryJoin(BattleNotificationModel other)
    {
        if (other is not LogPageNotificationModel page)
            return false;
        Taught = [.. Taught.Union(page.Taught)];
        return true;
    }

    public override string GetViewAddress() => "@LogPageNotify";
}
