using Murvel.Client.Interface;
using Murvel.Platform.Objects;

namespace Murvel.Client.Places;

/// <summary>The parts of a piece of decor; it has only those that it needs.</summary>
public class LocationDecorContainer : Component
{
    /// <summary>Unless the template names another, that of its own object; so are the bounds.</summary>
    public EntryPointContainer? EntryPointContainer { get; set; }

    /// <summary>Decor that has them makes way for buildings.</summary>
    public ColliderBounds? ColliderBounds { get; set; }

    public ZoneTriggerEventManager? ZoneTriggerEventManager { get; set; }

    public WaterSoundElement? WaterSoundElement { get; set; }

    public SceneObject? MiniMapIconLive { get; set; }

    protected override void OnCreate() => (EntryPointContainer, ColliderBounds) =
        (EntryPointContainer ?? Get<EntryPointContainer>(), ColliderBounds ?? Get<ColliderBounds>());
}
