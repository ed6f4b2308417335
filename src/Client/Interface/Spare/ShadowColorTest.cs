using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Interface;

/// <summary>Gives its renderer red highlights, to see what the shadows make of them.</summary>
public sealed class ShadowColorTest : Component
{
    protected override void OnStart()
    {
        if (Get<Renderer>()?.OwnMaterial() is not { } material)
            return;
        material.Shader = "Specular";
        material.Set("_SpecColor", new Color(1, 0, 0));
    }
}
