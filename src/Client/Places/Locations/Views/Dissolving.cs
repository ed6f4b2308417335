using System.Collections;
using Murvel.Client.Interface;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;

namespace Murvel.Client.Places;

/// <summary>Burns renderers away through their own values, so that their shared materials stay as they are.</summary>
public static class Dissolving
{
    public static IEnumerator Dissolve(Stage stage, Renderer[] renderers, float seconds)
    {
        for (var time = 0f; time < seconds; time += stage.Time.Delta)
        {
            foreach (var renderer in renderers)
                renderer.OwnOverrides().Set(ShaderProperties.DissolvePropertyId, time / seconds);
            yield return null;
        }
        Show(renderers, false);
    }

    /// <summary>Whole again, or gone.</summary>
    public static void Show(Renderer[] renderers, bool shown)
    {
        foreach (var renderer in renderers)
        {
            renderer.Enabled = shown;
            renderer.RemoveOverride(ShaderProperties.DissolvePropertyId);
        }
    }
}
