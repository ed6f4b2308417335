namespace Murvel.Client.Characters;

/// <summary>The player is on the road.</summary>
public sealed class BrkTutorialIsMovingOnGlobalMap : BrkConditional
{
    protected override bool Holds() => Context.World.GlobalMapMovement.RoadModel.IsMoving();
}
