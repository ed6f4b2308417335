using Murvel.Platform.Animation;
using Murvel.Shared.Diagnostics;

namespace Murvel.Client.Characters;

/// <summary>When the blows of a body's attacks land. Each clip marks that moment itself, so the two can't drift apart.</summary>
public static class AnimationsDurations
{
    private const string HitMark = "_dev__hit_time";

    /// <summary>
    /// Seconds at speed 1 before and after the blow. A clip without the mark, such as the drawing of a bow, leads up to it as a whole.
    /// </summary>
    public static (float Before, float After) TimesToHit(AnimatorGraph? graph, string animation, int animIndex)
    {
        if (graph?.Find(animation)?.Clips is not { Length: > 0 } clips)
        {
            if (graph is not null)
                GameLog.Warning($"AnimationsDurations hasn't animation:{animation} animIndex:{animIndex}");
            return (1, 0);
        }

        var clip = clips[Math.Clamp(animIndex, 0, clips.Length - 1)];
        var before = clip.Length * (clip.FractionAt(HitMark) ?? 1);
        return (before, clip.Length - before);
    }
}
