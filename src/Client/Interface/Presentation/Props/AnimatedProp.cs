using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Interface;

/// <summary>Base of things that move by themselves, and only while a camera sees them.</summary>
public abstract class AnimatedProp : Component
{
    private List<Renderer>? _renderers;

    protected bool IsVisible => (_renderers ??= Owner.Down<Renderer>(inactive: true)).Exists(static renderer => renderer.IsVisible);

    protected abstract void Tick();

    protected override void OnUpdate()
    {
        if (IsVisible)
            Tick();
    }
}
