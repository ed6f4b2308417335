/*
 * Checks how a trigger zone counts contacts when the same collider is reported more than once. The
 * enter and exit calls are made by hand, without running the stage, and a list of words records
 * which changes the zone announces.
 */
using Murvel.Client.Places;
using Murvel.Platform.Assets;
using Murvel.Platform.Objects;
using Murvel.Platform.Physics;
using Murvel.Platform.Stages;

namespace Murvel.Client.Tests.Places;

public sealed class TriggerEventManagerTests
{
    [Fact]
    public void TheFirstColliderInAndTheLastOutCountAndDisposalEndsAContact()
    {
        var stage = new Stage(new Content());
        var zone = new SceneObject(stage, "zone").Add<TriggerEventManager>();
        var (friend, stranger) = (Entity("character", "player"), Entity("arrow"));
        var (body, events) = (friend.Get<Collider>()!, new List<string>());
        zone.Init(zone);
        // The zone looks for one name only. The friend has it among its two and the stranger does
        // not, so the stranger's entry leaves no trace in the events.
        zone.CollisionMask = TriggerEventManager.CreateLongCollisionMask(["player"]);
        zone.OnContactsChanged += (_, _, entered, destruction) => events.Add(entered ? "in" : destruction ? "gone" : "out");

        zone.OnTriggerEnter(stranger.Get<Collider>()!);
        zone.OnTriggerEnter(body);
        zone.OnTriggerEnter(body);
        zone.OnTriggerExit(body);
        // Two entries and one exit leave one entry open, so the friend is still a contact and no
        // "out" has been announced.
        Assert.Equal([friend], zone.Contacts);
        zone.OnTriggerExit(body);
        zone.OnTriggerEnter(body);
        zone.OnTriggerEnter(body);
        // Two entries are open here and no exit is reported; destruction has to end both with a
        // single "gone".
        friend.Owner.DestroyNow();

        Assert.Equal(["in", "out", "in", "gone"], events);
        Assert.Empty(zone.Contacts);

        TriggerEntity Entity(params string[] names)
        {
            var entity = new SceneObject(stage, "entity").Add<TriggerEntity>();
            entity.Owner.Add<CapsuleCollider>();
            entity.Init(entity);
            entity.CollisionMask = TriggerEventManager.CreateLongCollisionMask(names);
            return entity;
        }
    }
}
