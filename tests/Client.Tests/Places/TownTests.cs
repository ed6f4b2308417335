/*
 * Plays visits to the fair and to the places that feed it, from the practice ring to the safe on
 * the wagon, in a running game session. A test opens its own PlaySession, travels by route id,
 * places or steers the player, and lets game time pass before it asserts on the model or on what
 * the screen shows. The chained calls hand the session back, so their order is the order of events
 * in the game. The class keeps no state, and the using declaration ends the session with the test.
 */
using System.Numerics;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Places;
using Murvel.Client.Shop;
using Murvel.Client.Characters;
using Murvel.Model.Characters;
using Murvel.Platform.Input;
using Murvel.Playing.Visits;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Places;

/// <summary>The fair is the town: it has a ring to practise in, takes safes off the wagon, and traders travel by it.</summary>
public sealed class TownTests
{
    [Fact]
    public void NobodyDiesInTheRing()
    {
        using var play = PlaySession.InMidGame().Travel("fair_to_ring");
        var tripod = play.Battle.Characters.Keys.Single(static one => one.AvatarId.EndsWith("tripod"));
        WindowVisit.CloseAll(play.Pass(1));
        Assert.False(play.Player.Pets.Pets.CanTakePetToCurrentLocation());
        play.PutAt(tripod.Position - 3 * Vector3.UnitX).Pass(4).Picture("ring");

        // After a hit of 100,000 the character must be alive with exactly 1 health. The tuple puts
        // both values into one failure message.
        play.Character.HitOverTime(new HitParams { Damage = 100_000 }, tripod);
        Assert.Equal((false, 1), (play.Character.IsDead, play.Character.Stats.Health.Amount));
    }

    [Fact]
    public void ACartGoesRoundUntilItBreaksAndItsAnimalBolts()
    {
        using var play = PlaySession.InMidGame().Travel("home_to_fair");
        var carter = play.Battle.Characters.Values.Single(static one => one.Model.AvatarId == "mur_npc_carter");
        // The start is a Vector3, a value, so it keeps the old place while the cart drives on.
        var (start, wheel, animal) = (carter.Transform.Position, carter.Owner.Find("FrontLeft")!, carter.Owner.Find("Draught")!);
        var turned = wheel.Transform.LocalRotation;
        play.PutAt(start - 4 * Vector3.UnitZ).Until(() => Vector3.Distance(carter.Transform.Position, start) > 2, 20).Picture("carter");
        Assert.NotEqual(turned, wheel.Transform.LocalRotation);

        // Noted before the kill and relative to the parent, so the check on Z below measures how
        // far the animal has run from its old place at the cart.
        var place = animal.Transform.LocalPosition;
        Assert.True(carter.Owner.Find("sprig")!.ActiveInTree);
        carter.Model.Stats.Health.Kill();
        Assert.Contains(play.Pass(0.3).All<FxObject>(), static fx => fx.Owner.Name == "crumble");
        play.Pass(4).Picture("carter_broken");
        Assert.True(animal.Transform.LocalPosition.Z > place.Z + 1);
        Assert.True(carter.Owner.Find("Wreck")!.ActiveSelf);
    }

    [Fact]
    public void WhoeverWalksIntoTheCartsAnimalStaysBesideIt()
    {
        using var play = PlaySession.InMidGame().Travel("home_to_fair");
        var carter = play.Battle.Characters.Values.Single(static one => one.Model.AvatarId == "mur_npc_carter");
        var animal = carter.Owner.Find("Draught")!.Transform;
        foreach (var side in (float[])[-3, 3])
        {
            play.PutAt(animal.ToWorld(new Vector3(side, 0, 0)));
            // The way to the animal is worked out anew each second, because the animal may have
            // moved on since the last step.
            for (var second = 0; second < 3; second++)
                play.Steer(animal.Position - play.Character.Position).Pass(1);
            // Height is left out. Less than 0.6 would mean that the player got inside the animal,
            // more than 3 that they lost touch.
            Assert.InRange((play.Character.Position - animal.Position).xz().Length(), 0.6f, 3);
        }
    }

    [Fact]
    public void TheBellCallsTheTraderToWhoeverHasADovecote()
    {
        using var play = PlaySession.InMidGame().Travel("home_to_field");
        play.Character.Immortal.SetImmortalBehavior(true);
        var visit = play.World.GlobalMapMovement.Events.GetTraderEvent()!;
        var dovecote = play.Player.Resources["global_map_shop_access"];
        dovecote.Amount = 0;
        Ring("bell_unheard");
        Assert.False(visit.IsVisible);

        dovecote.Amount = 1;
        // One ring need not bring the visit, so up to eight are tried, and the loop stops at the
        // first that does.
        for (var turn = 0; turn < 8 && !visit.IsVisible; turn++)
            Ring("bell");
        Assert.InRange(visit.Ts - play.World.TsNow.Now, 1100, 1800);

        play.Travel("field_to_home").Provide("mur_building_dovecote_1");
        // The condition itself pops the messages, hence the empty body. None is left waiting when
        // the key is pressed at the dovecote.
        while (play.Player.DovecoteModel.PopMessage() is not null)
        {
        }

        play.Pass(1.5).StandAt(play.Nearest<DovecoteBuildingController>()).Pass(0.5).Picture("dovecote_trader").Press(Key.E);
        play.Window<TraderDialog>();
        play.Pass(0.6).Picture("trader_visit");

        WindowVisit.CloseAll(play);
        play.Travel("home_to_fair").OpenAt(play.Nearest<GameCharacterController>(static one => one.AvatarView.Id == "mur_npc_trader"));
        play.Window<TraderDialog>();
        Assert.False(play.Pass(0.6).Picture("trader_at_fair").Shows("ui_dovecote_too_far".ToLocalized()));

        // The closing wait of 61 seconds keeps two rings more than a minute apart.
        void Ring(string name) => play.Pass(1).StandAt(play.Nearest<TargetTriggerController>()).Pass(0.5).Press(Key.E).Pass(0.7).Picture(name).Pass(61);
    }

    [Fact]
    public void ASafeTravelsOnTheWagonAndIsCrackedWhileThePlayerIsAway()
    {
        using var play = PlaySession.InMidGame();
        play.Provide("mur_building_wagon_1");
        play.Travel("forest_to_foothill").Character.Immortal.SetImmortalBehavior(true);
        play.StandAt(play.Nearest<LocationDragboxController>()).Press(Key.E).Until(() => play.Battle.PlayerCharacter.HasDragbox).Pass(1.5);
        play.StandAt(play.Nearest<WagonBuildingController>()).Picture("safe_loading").Press(Key.E).Until(() => play.Player.Wagon.HasSafe).Pass(1.5);

        play.Travel("home_to_fair").StandAt(play.Nearest<WagonBuildingController>()).Pass(0.5).Press(Key.E).Window<WagonDialog>();
        play.Pass(0.5).Picture("safe_on_wagon").Click("takeSafeButton").Until(() => play.Battle.PlayerCharacter.HasDragbox).Pass(1.5);
        play.StandAt(play.Nearest<SafecrackerSlotController>()).Picture("safe_carried").Press(Key.E);
        play.Until(() => play.World.Safecracker.HasSafe).Pass(1.5).World.Safecracker.StartCracking();
        play.Picture("safe_cracking");
        Assert.Null(Chest());
        Assert.Empty(play.Battle.Dragboxes);

        // Chest() is evaluated after the calls before StandAt have run, so it searches the fair as
        // it is on the return and not the scene that was left.
        play.Travel("fair_to_home").Skip(301).Travel("home_to_fair").StandAt(Chest()!).Picture("safe_open").Press(Key.E).Window<LootDialog>();
        // An empty chest alone does not free the safecracker. The safe goes when the window over
        // it is closed, within a second.
        Chest()!.Loot!.ClearCells();
        Assert.True(play.Pass(0.5).World.Safecracker.HasSafe, "not while its window is open");
        play.Press(Key.Escape).Until(() => !play.World.Safecracker.HasSafe, 1);
        Assert.Null(Chest());

        // Searches the present scene at each call, so the same name gives null while the safe is
        // being cracked and the chest afterwards.
        LocationChestController? Chest() => play.All<LocationChestController>().Find(chest => chest.UseTargetId.EndsWith("cracked_safe"));
    }
}
