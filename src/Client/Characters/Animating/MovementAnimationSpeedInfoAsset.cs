using Murvel.Platform.Assets;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>The ground speeds of a body's gaits, so that its feet don't slide. These lie in <c>content/settings/gaits</c>.</summary>
[Authored]
public sealed class MovementAnimationSpeedInfoAsset
{
    public const int FlyingAnimIdx = 3;

    // Metres per second.
    private const float Standing = 0.2f;

    /// <summary>The scale at which the speeds were measured.</summary>
    public float ReferenceCharacterScale { get; set; } = 1;

    /// <summary>The first one also serves all modes that none names.</summary>
    [Authored]
    public List<MovementMode> MoveModes { get; set; } = null!;

    public void ValidateAsset(AssetValidationContext context)
    {
        context.Assert(ReferenceCharacterScale > 0, "_referenceCharacterScale <= 0f");
        foreach (var mode in MoveModes)
            context.Assert(mode.SpeedTriggers.Length == 0 || mode.SpeedTriggers.Length == mode.Speeds.Length, "SpeedTriggers.Length != Speeds.Length");
    }

    public bool IsFlying(int moveMode) => Find(moveMode).Flying;

    /// <summary>The gait changes half-way between two trigger speeds; a larger body plays the same clip more slowly.</summary>
    public (int Index, float PlaySpeed, bool Flying) GetMovementAnimIdxAndAnimPlaySpeed(
        int moveMode, float realSpeed, float characterScale, bool flying)
    {
        if (flying)
            return (FlyingAnimIdx, 1, true);
        if (realSpeed < Standing)
            return (0, 1, false);
        var mode = Find(moveMode);
        var triggers = mode.SpeedTriggers.Length == mode.Speeds.Length ? mode.SpeedTriggers : mode.Speeds;
        var index = 1;
        while (index < triggers.Length - 1 && realSpeed >= (triggers[index] + triggers[index + 1]) / 2)
            index++;
        var playSpeed = mode.Speeds[index] <= 0 ? 1 : ReferenceCharacterScale / characterScale * realSpeed / mode.Speeds[index];
        return (index, Math.Clamp(playSpeed, 0.5f, 2), mode.Flying && index == FlyingAnimIdx);
    }

    private MovementMode Find(int moveMode)
    {
        foreach (var mode in MoveModes)
        {
            if (Array.IndexOf(mode.Numbers, moveMode) >= 0)
                return mode;
        }
        return MoveModes[0];
    }
}

/// <summary>The gaits of some move modes, from standing upwards, in metres per second.</summary>
[Authored]
public sealed class MovementMode
{
    public int[] Numbers { get; set; } = [];

    public float[] Speeds { get; set; } = [0, 1];

    /// <summary>The speeds around which each gait is chosen; without them, its own.</summary>
    public float[] SpeedTriggers { get; set; } = [];

    /// <summary>Its fourth gait is flight.</summary>
    public bool Flying { get; set; }
}
