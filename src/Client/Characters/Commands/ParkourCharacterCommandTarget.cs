using System.Numerics;

namespace Murvel.Client.Characters;

/// <summary>A jump or a climb between two points of the world.</summary>
/// <param name="Profile">The id of its motion.</param>
public readonly record struct ParkourRoute(string Profile, Vector3 Start, Vector3 End, bool IsLookAtEnd);

/// <summary>Jumps or climbs over an obstacle.</summary>
public sealed class ParkourCharacterCommandTarget : UseEntryCharacterCommandTarget
{
    private ParkourRoute _route;
    private bool _autoReleaseCinematicMode;

    public void Follow(ParkourRoute route, bool autoReleaseCinematicMode) =>
        (_route, _autoReleaseCinematicMode) = (route, autoReleaseCinematicMode);

    public override bool IsActionInProgress(GameCharacterController owner) => IsUsed && owner.Model.States.Parkour.Activated;

    protected override void Use(GameCharacterController owner) =>
        owner.Movement.StartParkour(_route.Profile, _route.Start, _route.End, _autoReleaseCinematicMode, _route.IsLookAtEnd, null);
}
