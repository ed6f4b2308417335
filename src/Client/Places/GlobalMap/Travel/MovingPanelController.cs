namespace Murvel.Client.Places;

/// <summary>The player is on the way elsewhere, or too fast to turn round.</summary>
public sealed class MovingPanelController : GoToPanelController
{
    public override GoToPanelType Type => GoToPanelType.Moving;

    public override bool CheckActive() => IsMoving && !(GlobalMapMovement.IsWalking && IsCurrent);
}
