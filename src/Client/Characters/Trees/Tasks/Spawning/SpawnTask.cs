using Murvel.Platform.Behaviors;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Characters;

/// <summary>Creates something at a point, turned by a yaw in degrees or towards another point.</summary>
public abstract class SpawnTask : InstantAction
{
    public SharedVector3 position = new();
    public SharedFloat rotation = new();
    public bool useLookAt;
    public SharedVector3 lookAt = new();

    protected sealed override bool Try()
    {
        if (useLookAt)
            rotation.Value = position.Value.LookAtHelper(lookAt.Value).Y;
        return Spawn();
    }

    protected abstract bool Spawn();
}
