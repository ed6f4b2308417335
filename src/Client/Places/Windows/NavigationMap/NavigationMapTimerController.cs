using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>Tells, for the arena, how long it stays closed.</summary>
public sealed class NavigationMapTimerController : ControllerBase
{
    [Authored] private Text _timerText;

    /// <summary>Any other location hides it.</summary>
    public void Show(GameManager manager, string? locationId)
    {
        var seconds = 0;
        Owner.SetActive(locationId == manager.RunningPlayer.CanyonChallengeModel.LocationId
            && manager.LadderManager.CanyonLadderManager.GotArenaLadderCooldown(out seconds) && seconds > 0);
        _timerText.SetTimePeriod(seconds, "ui_map_arena_opens", isShort: false);
    }
}
