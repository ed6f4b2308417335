/*
 * Checks what accompanies characters or stirs around them: footprints, pets, a drone, herds, a
 * trap and a fire trail. The tests start a PlaySession, put the thing near the player or summon
 * it, let time pass and then compare counts, states or places. Many of them look twice, once while
 * the effect lasts and once after it should have ended, so the seconds passed in between are part
 * of what is tested.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Platform.Physics;
using Murvel.Platform.Rendering;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Characters;

public class CompanionTests
{
    [Fact]
    public void StepsOnEarthLeavePrintsThatFade()
    {
        using var play = PlaySession.AtHome();
        play.Game.QualityManager.Setup((int)QualityType.High);
        var path = new SceneObject(play.Stage, "Path");
        path.Transform.Position = play.Character.Position;
        // The mud lies under the player's feet and reaches 6 units to either side, enough for the
        // whole 1.2 seconds of walking to leave prints.
        path.Add<BoxCollider>(box => box.Size = new Vector3(12, 0.3f, 12));
        path.Add<WalkableSurface>(floor => floor.SurfaceType = WalkableSurfaceType.Mud);

        play.Close().Hold(Key.S, 1.2).Picture("footprints");
        Assert.InRange(play.Battle.FootEffectsManager.FootPrintCount, 2, 6);

        Assert.Equal(0, play.Pass(11.5).Battle.FootEffectsManager.FootPrintCount);
    }

    [Fact]
    public void WhoeverHasNoMurvelLeftHearsHowTheyGetUpAgain()
    {
        using var play = PlaySession.InMidGame().Travel("home_to_field");
        var pets = play.Player.Pets;
        play.Until(() => play.Battle.IsPlaying).Pass(2);
        play.Character.Inventories.Add(play.NewStack("mur_consumable_heal_bandage_1", 1));
        // One round for each pet in the pocket, since the last message comes only when none is
        // left to fight.
        for (var fallen = 0; fallen < pets.PetPocket.Pocket.Count; fallen++)
        {
            // A pet may already be out when a round begins, and the key is pressed only when there
            // is none.
            if (pets.Pets.SpawnedPet is null)
                play.Press(Key.Digit1).Until(() => pets.Pets.SpawnedPet is not null, 5);
            var health = pets.Pets.SpawnedPet!.CharacterModel.Stats.Health;
            // A quarter of the health is low enough for the warning. It is awaited in the first
            // round only, as one showing is enough.
            health.Set(health.Maximum / 4);
            if (fallen == 0)
                play.Until(() => play.Hud.NotifyHud.ShownMessages.Contains("murvel_hurt".ToLocalized()), 10);
            health.Set(1);
            // A missing pet also ends this wait, because null != true holds. The 2.5 seconds then
            // give the change time to finish before the next round looks for a pet.
            play.Until(() => pets.Pets.SpawnedPet?.IsWounded != true, 5).Pass(2.5);
        }

        play.Until(() => play.Hud.NotifyHud.ShownMessages.Contains("murvels_beaten".ToLocalized()), 10).Picture("murvels_beaten");
    }

    [Fact]
    public void TheDroneKeepsUpAndCrashes()
    {
        using var play = PlaySession.AtHome();
        var body = play.Battle.PlayerCharacter.Transform;
        var drone = play.Game.AssetManager.Instantiate<SatelliteController>("held/satellite", null)!;
        drone.Init(previewUi3d: false);

        drone.Show(body, body.Position, play.Character.Rotation);
        play.Close().Hold(Key.S, 1.5).Pass(1.5).Picture("drone");
        // The drone makes for a point 1.9 above the body but stays 0.5 to 1 away from it, so both
        // losing the player and sitting right on that point would fail.
        Assert.InRange(Vector3.Distance(drone.Transform.Position, body.Position + 1.9f * Vector3.UnitY), 0.5f, 1);

        drone.MakeDestroyed();
        drone.Hide();
        // Hiding a destroyed drone does not remove it at once: it goes on showing while it
        // crashes, and 1.8 seconds later its first mesh is wholly dissolved.
        Assert.True(drone.IsShowing);
        play.Pass(1.8);
        Assert.Equal(1, Dissolve.Of(drone.Owner.Down<MeshRenderer>()[0]));
    }

    [Fact]
    public void AHerdShowsItsShareAndScattersForFifteenSeconds()
    {
        using var play = PlaySession.AtHome();
        var herd = play.Game.AssetManager.Instantiate<DecorationAnimalController>("murvels/herd", null)!;
        herd.Init(play.Game);
        // The two numbers are a share and not a head count: 4 of 10 makes three animals of this
        // herd visible.
        herd.SetAnimalsAmount(4, 10);
        Assert.Equal(3, herd.Owner.Down<DecorationAnimal>().Count);
        // The positions are copied as values here, so the later comparison sees where the animals
        // were before they scattered.
        var places = herd.Owner.Down<DecorationAnimal>().ConvertAll(animal => animal.Root.LocalPosition);

        herd.Transform.Position = play.Character.Position;
        play.Close(14).Pass(3).Picture("herd");
        Assert.True(herd.IsAnxious);
        Assert.NotEqual(places, herd.Owner.Down<DecorationAnimal>().ConvertAll(animal => animal.Root.LocalPosition));

        // Together with the 3 seconds above this makes 15.5, just beyond the fifteen for which the
        // herd stays anxious.
        play.Pass(12.5);
        Assert.False(herd.IsAnxious);
    }

    [Theory]
    [InlineData(true, 3.5)]
    [InlineData(false, 5.3)]
    public void ATrapSnapsAtAnEnemyOrWhenItsTimeIsUp(bool withPrey, double goneAfter)
    {
        using var play = PlaySession.AtHome();
        var trap = play.Game.CacheManager.TakeByPath<TrapController>("characters/trap", null)!;
        trap.Transform.Position = play.Game.PathfindingManager.SnapOnNavMesh(play.Character.Position + new Vector3(2.5f, 0, 0));
        trap.Init(play.Battle, play.Character, "zone_cave_trap", lifeTime: 3);
        // The trap is ticked by hand, once after every three frames, and a round counts as 0.1
        // seconds. A remainder smaller than that still gets a whole round.
        void Tick(double seconds)
        {
            for (; seconds > 0; seconds -= 0.1)
            {
                play.Frames(3);
                trap.Tick();
            }
        }

        Tick(1.1);
        play.Close().Frames().Picture("trap");
        Assert.Equal(TrapState.Idle, trap.State);
        // The prey appears only after the trap has been seen idle, so the snap that follows is due
        // to the prey and not to the trap's own time.
        var prey = withPrey ? play.Dummy("machine") : null;
        Tick(0.5);
        Assert.Equal(withPrey ? TrapState.Disappearance : TrapState.Idle, trap.State);
        Assert.True(prey is null || prey.Model.Stats.Health.DamagedHealth > 0);

        // goneAfter counts from Init, and 1.1 + 0.5 = 1.6 seconds are already spent. With prey 1.9
        // remain of 3.5; without it 3.7 remain of 5.3, which covers the lifetime of 3 and the
        // vanishing after it.
        Tick(goneAfter - 1.6);
        Assert.Equal(TrapState.DisappearanceCompleted, trap.State);
    }

    [Fact]
    public void ATrailIsLaidOnlyWhileWalkingAndDiesDown()
    {
        using var play = PlaySession.AtHome();
        var trail = play.Battle.PlayerCharacter.Get<FireTrailController>()!;
        trail.SetZoneTrigger(play.References.ZoneTriggerDescriptions["zone_cave_blizzard"]);
        trail.IsLeaveTrail = true;
        // The trail is switched on but the player stands still, so no segment may appear yet.
        play.Pass(0.5);
        Assert.Equal(0, trail.SegmentCount);

        play.Hold(Key.S, 1.5).Picture("trail");
        Assert.InRange(trail.SegmentCount, 2, 5);

        play.Pass(6.5);
        Assert.Equal(0, trail.SegmentCount);
    }

    [Fact]
    public void HensGrazeOnTheGroundOfTheField()
    {
        using var play = PlaySession.InMidGame().Travel("home_to_field");
        play.Character.Immortal.SetImmortalBehavior(true);

        play.PutAt(new Vector3(36, 0, 49)).Pass(4).Picture("pasture");

        var animals = play.All<DecorationAnimal>();
        // The check below passes for an empty list, or for one of watchers alone; this one makes
        // sure that some animal really stands on the ground.
        Assert.Contains(animals, static animal => !animal.PassiveWatcher);
        // Those that only watch sit on top of the haystacks.
        Assert.All(animals, animal => Assert.Equal(
            play.Battle.LocationController.LocationTerrain.SampleTerrain1(animal.Root.Position) + (animal.PassiveWatcher ? 1.86f : 0),
            animal.Root.Position.Y,
            0.3f));
    }

    [Fact]
    public void ASummonedPetShowsItsMood()
    {
        using var play = PlaySession.InMidGame();
        var pets = play.Player.Pets.Pets;

        play.Close(14).Press(Key.Digit1).Until(() => pets.SpawnedPet is not null);
        var emojis = play.Pass(1).Battle.Characters[pets.SpawnedPet!.CharacterModel].EmojiController!;
        // A mood comes in its own time, hence the long wait. The 0.4 seconds let the bubble fade
        // in, as its alpha must be exactly 1.
        play.Until(() => emojis.CurrentEmoji is not null, seconds: 45).Pass(0.4).Picture("emoji");

        Assert.Contains(play.All<CharacterEmojiView>(), view => view.Get<CanvasGroup>()!.Alpha == 1);
    }
}
