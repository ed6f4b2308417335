using Murvel.Client.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Challenges;

/// <summary>Tells that the run is lost, and when the next may start.</summary>
public sealed class SpiritCaveFailDialog : ModalDialogController
{
    [Authored] private Text _timeToRetry;

    public override string DialogId => "spirit_cave_fail";

    protected override void OnInit()
    {
    }

    protected override void OnShow()
    {
        var world = _manager.RunningWorld;
        var cooldown = world.Player.SpiritCaveModel.GetCooldown();
        _timeToRetry.Owner.SetActive(cooldown >= 1);
        _timeToRetry.SetLocalizedText(
            world.References.SpiritCave.TimeToRetryText.ToLocalized(TextHelper.ParsTime(cooldown, isShort: false)));
    }

    protected override void OnHide()
    {
    }

    protected override void OnBackgroundButtonClick()
    {
    }

    protected override void OnNativeReturn()
    {
    }
}
