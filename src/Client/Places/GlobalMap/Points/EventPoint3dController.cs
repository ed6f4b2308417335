using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>What stands on the world map while an event runs there. It comes from the object cache.</summary>
public sealed class EventPoint3dController : PoolItemController
{
    [Authored] public GlobalMapLocationPointContainer PointContainer { get; private set; }

    /// <param name="position">Of its centre.</param>
    /// <param name="rotation">Degrees.</param>
    public void Init(GameManager manager, Vector3 position, float rotation)
    {
        InnerInit(manager);
        Transform.SetWorld(position, Angles.FromEuler(0, rotation, 0));
        Transform.Position += position - PointContainer.Center;
    }
}
