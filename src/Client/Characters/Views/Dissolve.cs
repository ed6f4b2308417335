using System.Collections;
using Murvel.Client.Interface;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;

namespace Murvel.Client.Characters;

/// <summary>Dissolves renderers through their own overrides, which leaves shared materials and material effects alone.</summary>
public static class Dissolve
{
    /// <summary>0 is whole, 1 is gone.</summary>
    public static float Of(Renderer renderer) => renderer.Overrides?.GetFloat(ShaderProperties.DissolvePropertyId) ?? 0;

    public static void Set(IReadOnlyList<Renderer> renderers, float value)
    {
        for (var i = 0; i < renderers.Count; i++)
        {
            var renderer = renderers[i];
            if (value > 0)
                renderer.OwnOverrides().Set(ShaderProperties.DissolvePropertyId, value);
            else
                renderer.RemoveOverride(ShaderProperties.DissolvePropertyId);
        }
    }

    /// <summary>A routine that goes on from the first renderer's value, at a speed in whole dissolves a second.</summary>
    public static IEnumerator Fade(IReadOnlyList<Renderer> renderers, float to, float speed, Clock time, Action? onEnd)
    {
        for (var value = renderers.Count > 0 ? Of(renderers[0]) : to; value != to;)
        {
            var step = speed * time.Delta;
            value = value < to ? Math.Min(value + step, to) : Math.Max(value - step, to);
            Set(renderers, value);
            yield return null;
        }

        onEnd?.Invoke();
    }
}
