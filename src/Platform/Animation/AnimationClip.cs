using System.Numerics;
using Murvel.Shared.Checks;

namespace Murvel.Platform.Animation;

/// <summary>
/// A movement of a body, known by the names of its bones, so that every rig of a kind can play it. It is sampled while loading;
/// playing only looks up.
/// </summary>
public sealed class AnimationClip
{
    internal AnimationClip(string name, float length, bool loop, ClipTrack[] tracks)
    {
        Name = name;
        Length = length;
        Loop = loop;
        Tracks = tracks;
    }

    public string Name { get; }

    /// <summary>Seconds at speed 1.</summary>
    public float Length { get; }

    public bool Loop { get; }

    /// <summary>In the order of their time.</summary>
    public ClipEvent[] Events { get; init; } = [];

    /// <summary>Animator parameters that follow the clip while it plays.</summary>
    internal (int Parameter, ClipTrack Values)[] Values { get; init; } = [];

    /// <summary>Keeps the lowest part of the body on the ground.</summary>
    internal bool IsGrounded { get; init; } = true;

    /// <summary>Its hips leave their place for good, as in a jump: whoever plays it moves the object after them.</summary>
    public bool Travels { get; init; }

    /// <summary>What the right limbs do, the left ones do half a round later.</summary>
    internal bool Alternates { get; init; }

    internal ClipTrack[] Tracks { get; }

    /// <summary>Reads a clip that isn't in a file; a <see cref="FormatException"/> tells all that is wrong.</summary>
    public static AnimationClip Parse(string text, string name)
    {
        var problems = new ProblemList();
        var clip = ClipReader.Read(new StringReader(text), name, name + ".xml", problems);
        return clip is not null && problems.All.Count == 0 ? clip : throw new FormatException(problems.ToString());
    }

    /// <summary>The part of the clip before an event, 0 to 1; null when it has none of that name.</summary>
    public float? FractionAt(string method)
    {
        foreach (var happening in Events)
        {
            if (happening.Method == method)
                return happening.At / Length;
        }
        return null;
    }

    public override string ToString() => Name;

    /// <summary>Where a moment lies in the clip, when loops begin again and others stay at their end.</summary>
    internal float Wrap(float time)
    {
        if (!Loop)
            return Math.Clamp(time, 0, Length);
        time %= Length;
        return time < 0 ? time + Length : time;
    }
}

/// <summary>What one bone does, at even steps of time.</summary>
/// <param name="Bone">Without a side it means both.</param>
/// <param name="Moves">In heights of the body; none when it only turns.</param>
internal sealed record ClipTrack(string Bone, Quaternion[] Turns, Vector3[]? Moves)
{
    public const float Rate = 30;

    public Quaternion TurnAt(float time)
    {
        var (from, share) = Find(time, Turns.Length);
        return Quaternion.Lerp(Turns[from], Turns[from + 1], share);
    }

    public Vector3 MoveAt(float time)
    {
        if (Moves is null)
            return Vector3.Zero;
        var (from, share) = Find(time, Moves.Length);
        return Vector3.Lerp(Moves[from], Moves[from + 1], share);
    }

    private static (int From, float Share) Find(float time, int count)
    {
        var at = time * Rate;
        var from = Math.Clamp((int)at, 0, count - 2);
        return (from, Math.Clamp(at - from, 0, 1));
    }
}
