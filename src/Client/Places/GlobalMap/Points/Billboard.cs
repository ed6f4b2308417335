using Murvel.Client.Core;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Places;

/// <summary>Keeps an upright thing turned towards a camera.</summary>
public sealed class Billboard : ControllerBase
{
    public Camera? Target { get; set; }

    protected override void OnLateUpdate()
    {
        if (Target is not null)
            Transform.LookAt(Target.Transform.Position with { Y = Transform.Position.Y });
    }
}
