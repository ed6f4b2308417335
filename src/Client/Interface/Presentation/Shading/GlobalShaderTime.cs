using Murvel.Platform.Objects;
using Murvel.Platform.Stages;

namespace Murvel.Client.Interface;

/// <summary>The clock of the shaders, which knows no pause and no slow motion.</summary>
public sealed class GlobalShaderTime : Component
{
    protected override void OnUpdate() => Stage.Rendering.Globals.Set(ShaderProperties.BrkTimeId, (float)Stage.Time.RealNow);
}
