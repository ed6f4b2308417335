using System.Numerics;
using Murvel.Platform.Stages;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <content>Moves back for a moment to show something large that the player has brought about, such as the mended barge.</content>
public sealed partial class CameraSystemController
{
    /// <summary>Seconds.</summary>
    private const double SightTime = 2.6;

    /// <summary>Metres within which the player can stay in the picture with it.</summary>
    private const float SightRange = 16;

    private const float SightDistanceScale = 1.15f;

    /// <summary>Degrees downwards: with the sky above it.</summary>
    private const float SightPitch = 18;

    /// <summary>Metres above what it looks at: over the hedges at a way out, however near the player has drawn the camera.</summary>
    private const float LowestBeforeSight = 5.5f;

    /// <summary>How far the camera looks from the player towards it.</summary>
    private const float SightShare = 0.6f;

    private Vector3 _sight;
    private double _sightEnd;

    private float PitchBeforeSight =>
        Math.Max(SightPitch, float.RadiansToDegrees(MathF.Asin(Math.Min(1, LowestBeforeSight / Math.Max(1, _depth)))));

    /// <summary>The player may go on meanwhile; talks wait.</summary>
    public bool ShowsSight => IsWithPlayer && Stage.Time.Now < _sightEnd;

    /// <summary>What was raised in the builder is shown once the player has left that.</summary>
    private void AwaitSight()
    {
        if (!IsWithPlayer && Stage.Time.Now < _sightEnd)
            _sightEnd = Stage.Time.Now + SightTime;
    }

    public void ShowSight(Vector3 place)
    {
        if (Inited && place.IsInRangeXZ(_character.Position, SightRange))
            (_sight, _sightEnd) = (place, Stage.Time.Now + SightTime);
    }
}
