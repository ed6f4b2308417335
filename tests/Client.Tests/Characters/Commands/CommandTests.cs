/*
 * Exercises the commands a character is given, with real frames run between the steps. An order is
 * handed an owner object, and the tests ask IsCurrentOwner or IsActive afterwards to learn whether
 * it still holds, was taken over or has ended. Two tests run in a Yard, where places are measured
 * from its middle; the one about the box runs at home, since it needs the location's dragbox
 * objects.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Places;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Characters;

public class CommandTests
{
    [Fact]
    public void ANewCommandWaitsForTheBlowThatHasBegun()
    {
        using var yard = new Yard();
        var (hero, foe, other) = (yard.Hero, yard.Spawn("mur_avatar_machine_tripod", Vector3.UnitX, level: 10), new object());
        var hits = 0;
        foe.Model.OnHit += _ => hits++;
        hero.Command.Attack(foe, oneHit: false, checkWalls: false, isPlayer: true, this);
        // The teleport must come while a blow is under way, so the test waits until the hero has
        // an action before it gives the next command.
        yard.Play.Until(() => !hero.Model.Actions.IsEmpty);

        hero.Command.Teleport(Yard.Middle + new Vector3(-10, 0, 0), isPlayer: true, other);
        // Ownership passes at once, while the move itself waits: the attack no longer holds the
        // command here, yet its blow still lands and makes hits 1.
        Assert.False(hero.Command.IsCurrentOwner(this));
        yard.Play.Until(() => !hero.Command.IsCurrentOwner(other));

        Assert.Equal(1, hits);
        Assert.Equal(-10, Yard.PlaceOf(hero).X, 0.1f);
    }

    [Fact]
    public void ATargetThatIsDestroyedOnTheWayEndsTheWalk()
    {
        using var yard = new Yard();
        var (hero, target, used) = (yard.Hero, new Spot(yard, new Vector3(15, 0, 0)), false);
        hero.Command.Use(target, isPlayer: true, this, () => used = true);
        yard.Play.Pass(1);

        // One second is too short for the 15 units to the target, so the hero is still walking
        // here and must stop at 2 to 6.
        target.EntryPointContainer.Owner.Destroy();
        yard.Play.Frames(3);

        Assert.False(used || hero.Command.IsActive || hero.Movement.IsMoving);
        Assert.InRange(Yard.PlaceOf(hero).X, 2, 6);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ABoxIsCarriedAndAnInterruptedLiftLeavesNobodyStuck(bool interrupted)
    {
        using var play = PlaySession.AtHome();
        var (hero, states) = (play.Battle.PlayerCharacter, play.Character.States);
        var place = play.Game.PathfindingManager.SnapOnNavMesh(hero.Model.Position + new Vector3(3, 0, 0));
        var model = play.Battle.Location.DragboxObjects.CreateDragboxObject(play.References.DragboxObjects["survey_safe"], place, default);
        var box = play.Frames(2).Battle.Dragboxes[model];

        hero.Command.PickupDragbox(box, this);
        play.Until(() => states.Cinematic.Activated);
        // The lift holds the Cinematic state, so another animation started now cuts it off midway.
        // The command must then end without a box and with that state released.
        if (interrupted)
            hero.Model.CallAnimation("eat");
        play.Until(() => !hero.Command.IsActive, seconds: 3);
        Assert.Equal(!interrupted, hero.HasDragbox);
        Assert.False(states.Cinematic.Activated);
        if (interrupted)
            return;

        play.Down(Key.D).Pass(1).Picture("carry").Up(Key.D).Frames(2);
        Assert.Equal(ActiveEquipment.DragBox, hero.Animation.CurrentActiveEquipment);
        hero.Command.DropDragbox(hero, this);
        play.Until(() => !hero.Command.IsActive, seconds: 3);
        Assert.False(hero.HasDragbox || states.Cinematic.Activated);
        Assert.True(model.Position.IsInRange(hero.Model.Position, 1.5f));
    }

    /// <summary>
    /// A bare target with nothing but an entry point on its own scene object, so that destroying
    /// that object takes the target away.
    /// </summary>
    private sealed class Spot : IUseTargetController
    {
        public Spot(Yard yard, Vector3 place)
        {
            var spot = new SceneObject(yard.Play.Stage, "spot", yard.Play.Battle.Owner);
            spot.Transform.Position = Yard.Middle + place;
            EntryPointContainer = spot.Add<EntryPointContainer>();
        }

        public EntryPointContainer EntryPointContainer { get; }

        public string ControllerTag => "";

        public string UseTargetId => "spot";

        public bool CheckUse() => true;
    }
}
