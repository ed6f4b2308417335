using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Physics;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Turns the waters of hand-made terrain into triggers, in which characters splash.</summary>
public sealed class LocationWaterMeshLinkSurfacesController : ControllerBase
{
    private readonly List<TriggerEventManager> _triggers = [];

    /// <summary>Has a mesh collider, which gets the shape of each water.</summary>
    [Authored] private TriggerEventManager _waterSurfaceUniversalTriggerTemplate;

    public void BuildWaterSurfaceTriggersByWaterTriggerMeshLinks(IEnumerable<WaterTriggerMeshLink> links, WaterSplashManager splashes)
    {
        foreach (var link in links)
        {
            if (link.Owner.Down<MeshCollider>(inactive: true) is [var shape, ..])
                AddTrigger(shape);
        }

        splashes.SetUseWaterSurface();
    }

    /// <summary>Whoever stands in the water is told first.</summary>
    public void Dispose()
    {
        _triggers.ForEach(static trigger => trigger.Dispose());
        _triggers.Clear();
        EndListening();
    }

    private void AddTrigger(MeshCollider shape)
    {
        var trigger = _waterSurfaceUniversalTriggerTemplate.Copy(Owner);
        trigger.Transform.SetWorld(shape.Transform.Position, shape.Transform.Rotation, shape.Transform.Scale);
        trigger.Get<MeshCollider>()?.Mesh = shape.Mesh;
        shape.Owner.SetActive(false);
        trigger.Init(this);
        Listen(trigger, nameof(trigger.OnContactsChanged), (ContactHandler)LocationWaterSurfaceController.OnContactsChanged);
        _triggers.Add(trigger);
    }
}
