namespace Murvel.Client.Characters;

/// <summary>The player is in the canyon, and its challenge is on.</summary>
public sealed class BrkIsCanyonChallengeActive : BrkConditional
{
    protected override bool Holds() =>
        Context.World.GlobalMapMovement.GlobalMapLocationDescription.Id == Context.References.CanyonChallengeDescription.Location
        && Context.Player.CanyonChallengeModel.IsChallengeActive(Context.Player.Vips.Global.IsActive);
}
