using Murvel.Platform.Objects;

namespace Murvel.Client.Core;

/// <summary>Base of the managers that live as long as the game: one hook at creation, one each frame.</summary>
public abstract class ManagerBase : Component
{
    protected sealed override void OnCreate() => OnAwake();

    protected virtual void OnAwake()
    {
    }
}
