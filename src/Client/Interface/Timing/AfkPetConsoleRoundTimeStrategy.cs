using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Interface;

/// <summary>How long the workers go on without the player, and how much of that was used.</summary>
/// <param name="offlineTime">Seconds that the player was away.</param>
public sealed class AfkPetConsoleRoundTimeStrategy(World world, double offlineTime = 0) : HomeRoundTimeStrategy(world)
{
    public override bool IsPaused => true;

    protected override (string Header, string Description) Tooltip =>
        ("mur_console_afk_tooltip_title", "mur_console_afk_tooltip_description");

    private double Period => World.Player.Afk.Simulation.SimulationPeriod.Amount;

    public override float GetFillAmount() => Period > 0 ? (float)Math.Min(1, offlineTime / Period) : 0;

    protected override string GetKnownText()
    {
        var time = Period > 0 ? TextHelper.ParsTime(Period, isShort: false) : "0";
        return Period > 0 && World.Player.Vips.Global.IsActive ? TooltipProperty.ColorizeGreenFormat.SafeFormat(time) : time;
    }
}
