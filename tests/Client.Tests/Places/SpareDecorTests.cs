/*
 * Tries out kinds of decor through fixture prefabs that are bound to ids in design data written
 * here. Most tests call Start for a session with an emptied plot, place one object with Put five
 * units from the player, and then act on it or just let time pass. The border test brings its own
 * design and session instead, because it has to leave the location.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Platform.Input;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Tests.Places;

/// <summary>The kinds of decor for which the game's own design has no use.</summary>
public sealed class SpareDecorTests
{
    /// <summary>
    /// The same id can occur in several sections, and all of them apply to the one object:
    /// "tripwire" has a view, a behaviour and a zone trigger. An id must match in each section to
    /// stay connected.
    /// </summary>
    private const string Design = """
        {
          "location_decor_object_views": {
            "postbox": { "prefab": "fixture_counter" },
            "vip_table": { "prefab": "fixture_counter(controller=ShowVIPDialogDecorController)" },
            "tripwire": { "prefab": "fixture_tripwire" },
            "rope": { "prefab": "fixture_rope" },
            "geyser": { "prefab": "fixture_geyser" },
            "swell": { "prefab": "fixture_swell" },
            "strider": { "prefab": "fixture_strider" }
          },
          "behaviour_objects": { "tripwire": { "behaviour_id": "decor_globe" }, "rope": { "behaviour_id": "null" } },
          "zone_triggers": { "tripwire": { "type": "behavior_designer", "radius": 2, "create_behaviour_on_trigger": true } },
          "loot_objects": {
            "locked": { "version": "1.0.0", "prefabs": ["fixture_locked_chest"], "title_name": "builder_title", "inventory": "mur_inventory_loot_10", "unlock_duration": 1 }
          }
        }
        """;

    [Theory]
    [InlineData("postbox")]
    [InlineData("vip_table")]
    public void DecorThatStandsForAWindowOpensIt(string id)
    {
        using var play = Start();

        play.StandAt((IUseTargetController)Put(play, id)).Press(Key.E).Until(() => play.TopWindow is not null, 3);
    }

    [Fact]
    public void ATreeThatWaitsForItsZoneBeginsWhenThePlayerWalksIn()
    {
        using var play = Start();
        var tripwire = (BehaviourObjectController)Put(play, "tripwire");
        // The player waits outside the zone's radius of 2 first, to show that the behaviour
        // doesn't begin by itself.
        play.Pass(1);
        Assert.False(tripwire.CheckUse());

        play.WalkTo(tripwire.Transform.Position).Until(tripwire.CheckUse, 1);
    }

    [Fact]
    public void ABodyHangsFromARopeUntilItIsCutDown()
    {
        using var play = Start();
        var rope = (RigRopeController)Put(play, "rope");
        // Spawn takes an offset from the player, hence the subtraction to get the body to the
        // rope.
        var body = play.Spawn(play.Character.AvatarId, rope.Transform.Position - play.Character.Position);
        play.Frames(2);
        body.Movement.SetCinematicMotionMode(navMeshAgentActive: false);
        // The body is raised to 1.5 above the rope's origin before it goes limp and is attached.
        // Otherwise it would begin on the ground and the height check below would mean little.
        body.Model.SetPosition(rope.Transform.Position + 1.5f * Vector3.UnitY);
        body.DisableBody(isCinematic: true, blockImpulse: true);
        rope.Attach(body);
        var hips = body.ActiveSkeleton.RagdollController!.RagdollRigidbodies[0].Transform;

        play.Pass(2);
        // After two seconds the hips must still be at least 1.5 up, so the rope really carries the
        // body; once detached, they must sink below 1.
        Assert.InRange(hips.Position.Y - rope.Transform.Position.Y, 1.5f, 4);
        rope.Detach(body);
        play.Until(() => hips.Position.Y - rope.Transform.Position.Y < 1, 3);
    }

    [Fact]
    public void TheHintOfAChestShowsItsKeyOnceThePlayerHasIt()
    {
        using var play = Start();
        var (start, kind) = (play.Character.Position, play.References.LootObjects["locked"]);
        var place = start + 6 * Vector3.UnitX;
        play.Battle.Location.CreateLootObject(new() { World = play.World, LootObjectDescription = kind, Position = place });
        var hint = play.Pass(1).All<HintIconsController>().Single();

        // Three states are expected in turn: a picture without the key, the key once it is in the
        // bag, and nothing after the chest has been opened.
        Assert.Equal(["picture"], ShownNear());
        play.Bag.Add(play.NewStack("mur_resourse_unique_wood_1", 1));
        Assert.Equal(["key"], ShownNear());
        play.StandAt(play.Nearest<LocationChestController>(chest => chest.UseTargetId == kind.Id)).Press(Key.E).Window<LootDialog>();
        play.Press(Key.Escape);
        Assert.Empty(ShownNear());

        List<string> ShownNear()
        {
            // The player goes back to the start, 6 away, and then up to 1.5 from the chest, so the
            // hint is checked after a fresh approach each time.
            play.PutAt(start).Pass(0.5).PutAt(place - 1.5f * Vector3.UnitX).Pass(0.5);
            return hint.Owner.Down<SpriteRenderer>().ConvertAll(sprite => sprite.Owner.Name);
        }
    }

    [Fact]
    public void AGeyserPlaysNowAndThenAndDoesWithLessOnLowQuality()
    {
        using var play = Start();
        play.Game.QualityManager.Setup((int)QualityType.High);
        var geyser = Put(play, "geyser").Owner;

        // The tolerance of 1 accepts one to three effects in 3.5 seconds, as the exact moments of
        // play may vary.
        Assert.Equal(2, play.Pass(3.5).All<FxObject>().Count(static fx => fx.Owner.Name == "dizzy"), 1d);
        Assert.True(geyser.Find("Steam")!.ActiveSelf);
        play.Game.QualityManager.Setup((int)QualityType.Low);
        // No time passes between the change of quality and this check, so the geyser must react at
        // once.
        Assert.Equal((false, ShadowMode.Off), (geyser.Find("Steam")!.ActiveSelf, geyser.Get<MeshRenderer>()!.Shadows));
    }

    [Fact]
    public void ASwellSwingsTheLocation()
    {
        using var play = Start();
        Put(play, "swell");

        // The whole location container is turned, not the decor itself, and the angle is read at a
        // fixed moment of the swing.
        Assert.InRange(play.Pass(1.5).Battle.LocationController.LocationContainer.Transform.LocalEuler.Y, 3.9f, 5.1f);
    }

    [Fact]
    public void ACritterGoesAsFarAsItsClipTakesIt()
    {
        using var play = Start();
        var critter = Put(play, "strider").Transform;
        var start = critter.Position;

        // Nothing pushes the critter here. It has to get more than 0.3 along X within four seconds
        // by itself.
        play.Until(() => critter.Position.X > start.X + 0.3f, 4);
    }

    [Fact]
    public void WalkingThroughABorderLeavesTheLocation()
    {
        const string design = """
            {
              "player": { "across_portal": true },
              "location_decor_object_views": { "border": { "prefab": "fixture_border" } },
              "locations": { "home__v4": { "leave_border": {
                "route_id": "home_to_field", "location_decor_id": "border", "based_on_chunk_grid_legacy": true, "padding_in_chunks": 5.5
              } } }
            }
            """;
        using var play = PlaySession.AtHome(world => world.SetStoryLevel(20), new() { Design = design, FixtureTemplates = true });

        // The key is held until the new location is reached and released afterwards, or the player
        // would go on walking there.
        play.InTheOpen().ClearPlot().UntilArrived(static play => play.Down(Key.S)).Up(Key.S);

        Assert.EndsWith("_field", play.World.GlobalMapMovement.GlobalMapLocationDescription.Id);
    }

    /// <summary>
    /// FixtureTemplates goes together with the design above, whose prefabs are named after
    /// fixtures. The open, cleared plot keeps other objects from getting in the way of what Put
    /// places.
    /// </summary>
    private static PlaySession Start() =>
        PlaySession.AtHome(world => world.SetStoryLevel(25), new PlayOptions { Design = Design, FixtureTemplates = true })
            .InTheOpen().ClearPlot();

    /// <summary>
    /// The place is relative to where the player stands at the time of the call. A null result
    /// isn't handled, so a failed creation shows up at the caller's first use of it.
    /// </summary>
    private static LocationDecorController Put(PlaySession play, string id) =>
        play.Battle.LocationController.CreateLocationDecorObject(id, play.Character.Position + 5 * Vector3.UnitX, Quaternion.Identity)!;
}
