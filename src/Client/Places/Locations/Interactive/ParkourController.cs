/*
 * Describes a parkour move by a profile and two transforms, and picks the use button to match its
 * direction on screen. HintIconsController sets the mirroring from the camera.
 */
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>A place to jump or climb, in one direction.</summary>
public sealed class ParkourController : InteractibleObjectController
{
    [Authored] private string _parkourProfile;
    [Authored] private UseSprites _useButtonType = UseSprites.TrainJumpOver;
    [Authored] private Transform _start;
    [Authored] private Transform _end;
    [Authored] private bool _isLookAtEnd = true;

    public override string ControllerTag => "parkour";

    /// <summary>
    /// Built anew from the transforms at each read, so it follows the decor when that moves.
    /// </summary>
    public ParkourRoute Route => new(_parkourProfile, _start.Position, _end.Position, _isLookAtEnd);

    /// <summary>On the screen it leads to the left.</summary>
    [NotAuthored] public bool IsMirrored { get; set; }

    /// <summary>
    /// Only three types have a flipped form; others stay unchanged even when mirrored.
    /// </summary>
    public UseSprites UseButtonType => (IsMirrored, _useButtonType) switch
    {
        (true, UseSprites.TrainClimUp) => UseSprites.TrainClimUpFlip,
        (true, UseSprites.TrainClimbDown) => UseSprites.TrainClimbDownFlip,
        (true, UseSprites.TrainJumpOver) => UseSprites.TrainJumpOverFlip,
        _ => _useButtonType,
    };
}
