using Murvel.Client.Items;
using Murvel.Model.Home;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Tells what a page of the Log that has filled up by itself teaches the player.</summary>
public sealed class LogPageNotifyView : NotifyView
{
    /// <summary>The Log itself lists the rest.</summary>
    private const int Names = 6;

    [Authored] private Text _taught;

    public override void Show(BattleNotificationModel model)
    {
        _taught.SetLocalizedText(string.Join(", ", ((LogPageNotificationModel)model).Taught.Take(Names).Select(it => it.GetLocalizedName(World))));
        Manager.SoundManager.PlaySound(UiSounds.Ding);
    }
}

public sealed class LogPageNotificationModel(IReadOnlyList<TechnologyDescription> taught) : BattleNotificationModel
{
    public IReadOnlyList<TechnologyDescription> Taught => taught;

    public override float AnimationDuration => 6;

    public override string GetViewAddress() => "@LogPageNotify";
}
