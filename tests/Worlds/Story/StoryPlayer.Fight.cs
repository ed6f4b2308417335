/*
 * Picks fights, keeps the player fit for them and catches murvels. Hunt and Catch both go through
 * GetFit and then Stalk, which seeks a suitable creature and hands it to the deed: a fight to the
 * end, or Tame. When Stalk has to wait at the right place, it beats other creatures to make room
 * for new ones. A lost fight ends in Retreat, which leaves the enemy alone and rests at home. As
 * elsewhere, a method returns after one deed, and the caller asks again.
 */
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Model.Story;

namespace Murvel.Worlds.Story;

/// <content>Fighting and catching.</content>
public abstract partial class StoryPlayer
{
    /// <summary>
    /// Both the least stock for a boss and the amount that is packed when there are fewer.
    /// </summary>
    private const int Tonics = 10;

    /// <summary>The places by the level of the strongest murvels in them.</summary>
    private static readonly (string Place, int Level)[] Grounds =
    [
        ("home", 3), ("field", 10), ("forest", 25), ("lake", 30), ("foothill", 45), ("plateau", 55), ("canyon", 63), ("coastline", 69),
        ("isle", 74), ("island", 80),
    ];

    protected float Health => Hero.Stats.Health.Percent;

    /// <summary>The first place that has murvels of that level, or the last one that can be reached.</summary>
    private string HuntingGround(int level)
    {
        // Level 12 gives "forest", the first ground that reaches it, if the way is open. When no
        // open ground is strong enough, the last open one is taken, so at least one has to be
        // reachable.
        var open = Grounds.Where(ground => FindWay(ground.Place) is not null).ToList();
        return open.FirstOrDefault(ground => ground.Level >= level, open[^1]).Place;
    }

    private Move Train() => Hunt(null, [HuntingGround(Player.Level)]);

    /// <summary>
    /// For the second kind of meat the level is capped at 25, so a stronger player still hunts no
    /// further than the forest when that is open.
    /// </summary>
    private Move HuntFor(string item) =>
        Hunt(null, [item.EndsWith("meat_2") ? HuntingGround(Math.Min(Player.Level, 25)) : HuntingGround(10)], item);

    protected IEnumerable<CharacterModel> Wild() => Location.Characters.GetValues()
        .Where(character => CreatureFilter.IsWild(character, World) && !character.Immortal.IsImmortal)
        .Where(character => !character.AvatarId.Contains("_npc_"));

    /// <param name="kinds">Null for any but a boss.</param>
    private Move Hunt(List<string>? kinds, List<string> places, string keep = "")
    {
        // Machines at home come only with an invasion, so there is nothing to stalk.
        if (places is ["home"] && kinds?.Exists(kind => kind.Contains("machine")) == true)
            return RepelInvasion();

        bool isBoss = kinds?.Exists(kind => kind.Contains("boss")) == true;
        return Then(GetFit(isBoss), () => Stalk(kinds, places, _ => true, prey =>
        {
            if (!Fight(prey, until: 0))
                return Retreat(prey);
            Plunder(prey, keep);
            return Did($"beats {prey.AvatarId} of level {prey.Level}", 1);
        }));
    }

    /// <summary>Seeks a creature. Where none of its kind is about, others are chased off so that new ones come.</summary>
    private Move Stalk(List<string>? kinds, List<string> places, Func<CharacterModel, bool> suits, Func<CharacterModel, Move> act)
    {
        // With no places given, the atlas looks them up by kind, so kinds may be null only when
        // places isn't empty.
        places = places.Count > 0 ? places : Atlas.Instance.PlacesOf(kinds!);
        // Without kinds, a creature that has an avatar role is refused.
        bool IsWanted(CharacterModel wild) => (kinds?.Contains(wild.AvatarId) ?? wild.AvatarRole is null) && suits(wild);
        var move = Seek(string.Join(' ', kinds ?? []), places, () => Wild().Where(IsWanted), SeemsAt, act);
        // Chasing others off helps only where the player already stands among the right places and
        // nothing wanted is about.
        if (move != Move.Waiting || !places.Contains(_place))
            return move;

        // New machines come in the place of machines, and murvels in that of murvels.
        bool isMachine = kinds?.Exists(IsMachine) == true;
        var others = Wild().Where(static wild => wild.AvatarRole is null).ToList();
        // One of the same sort, machine or murvel, is preferred; failing that, the nearest of the
        // others will do.
        var other = Nearest(others.Where(wild => IsMachine(wild.AvatarId) == isMachine), SeemsAt) ?? Nearest(others, SeemsAt);
        return other is null ? move : Fight(other, until: 0) ? Did($"chases {other.AvatarId} off", 0) : Retreat(other);
    }

    private static bool IsMachine(string avatarId) => avatarId.Contains("_machine_");

    /// <summary>A creature is worth a detour of 15 m for each level that it is above the player.</summary>
    private Vector3 SeemsAt(CharacterModel wild) => wild.Position + Vector3.UnitY * 15 * Math.Max(0, wild.Level - Player.Level);

    /// <summary>Armed, healthy enough, and with tonics for a hard fight.</summary>
    protected Move GetFit(bool forBoss)
    {
        // A weapon below half of its durability is thrown away before a boss, so that the next
        // check arms the player anew: of 100, 49 goes and 50 stays.
        if (forBoss && Hero.EquipCells.WeaponCell is { Stack: DurabilityInventoryStack worn } hand && worn.Durability < worn.MaxDurability / 2)
            Discard(hand);
        if (Hero.EquipCells.WeaponCell?.Stack is not { } weapon || !IsSound(weapon))
        {
            var sword = BestAtHand("mur_weapon_melee_s");
            return PutOn(sword!.Id);
        }

        // Anything but Ready is passed on, so a boss waits until tonics can be had and are packed.
        if (forBoss && PackTonics(Tonics) is var supply and not Move.Ready)
            return supply;

        while (Health < 0.6f && !IsHome && DrinkTonic())
            continue;
        // Tonics are drunk up to 0.6 away from home; at home rest does it. A health of 0.55 is
        // enough for a common fight but not for a boss.
        return Health >= (forBoss ? 0.6f : 0.5f) ? Move.Ready : Rest();
    }

    /// <summary>Fills the quick slot when it holds fewer than that.</summary>
    private Move PackTonics(int least) =>
        References.Recipes.Values.LastOrDefault(recipe => recipe.Id.Contains("heal_tonic") && IsAtHand(recipe)) is not { } tonic
            ? Move.Locked
            : Hero.Equip.StackAmount(tonic.Id) >= least ? Move.Ready : PutOn(tonic.Id, Tonics);

    protected bool DrinkTonic()
    {
        // Equipped stacks are tried before the bag, and what is promised to another need is left
        // untouched.
        var remedy = Hero.Equip.GetAllStacks().Concat(Bag.GetAllStacks()).FirstOrDefault(stack => stack.GetStat("health") > 0
            && stack.GetDescription().Tags.Contains("quick") && !IsPromised(stack.Id));
        return remedy is not null && Consume(remedy.Id) == Move.Acted;
    }

    protected Move Rest() => Then(GoTo("home"), () =>
    {
        Recover();
        return Did("rests", 0);
    });

    private Move Retreat(CharacterModel enemy)
    {
        // The result is dropped, since the move that counts is the one from Rest.
        Did($"runs from {enemy.AvatarId} of level {enemy.Level}", 0);
        LeaveAlone(enemy);
        return Rest();
    }

    private Move PocketCompanion()
    {
        if (Companion is not { InPocket: false } best)
            return Move.Ready;

        TakeAlong(best);
        // TakeAlong returns nothing, so the pocket itself is asked whether it worked.
        return best.InPocket ? Did($"takes {best.ProtoPetDescription.Id} along") : throw Stuck("The pocket refuses the companion");
    }

    private Move Catch(List<string>? kinds, List<string> places, Func<CharacterModel, bool>? suits = null)
    {
        // Comes first because a catch needs a free place in the vault.
        if (Pets.IsVaultFull)
            return RecyclePet();
        if (kinds is null && places.Count == 0)
            places = [_place];
        if (places.Count == 0 && Atlas.Instance.PlacesOf(kinds!).TrueForAll(place => FindWay(place) is null))
            return Move.Locked;

        // One to seven dice at hand are taken as they are, so 3 gives 3; with none or with 8 and
        // more, 8 are asked for.
        return Then(HasDice ? Move.Ready : PutOn(BestDie.Id, Owned(BestDie.Id) is > 0 and < 8 and var few ? few : 8), () => Then(GetFit(forBoss: false),
            () => Stalk(kinds, places, wild => CreatureFilter.IsCatchable(wild) && suits?.Invoke(wild) != false, Tame)));
    }

    private RecipeDescription BestDie =>
        References.Recipes.Values.LastOrDefault(recipe => recipe.Id.Contains("murdice") && IsAtHand(recipe)) ?? References.Recipes["mur_tools_murdice_1"];

    /// <summary>
    /// A die of a higher tier than the best at hand is good enough too.
    /// </summary>
    private bool HasDice => Hero.EquipCells.CatchBallCell?.Stack is { } inHand && inHand.GetDescription().Tier >= Item(BestDie.Id).Tier;

    private Move Tame(CharacterModel wild)
    {
        var catches = Player.Pets.CatchSystem;
        var die = Hero.EquipCells.CatchBallCell!.Stack!;
        var toss = (CatchBallWeaponAttackActionDescription)References.Weapons[die.Id].AttackActionDescription;
        var outlook = catches.PredictCatchChance(new CatchContext(wild, Player, toss.MaxCatchStepCount, toss.CatchPower, die.Id, 0));
        // The prediction comes before the fight, so that no creature is worn down in vain: if only
        // the player's level is too low and still lags behind Level, training comes first.
        if (outlook.Result == CatchResult.FailByLowPlayerLevel && Player.Level < Level)
            return Train();
        // An outlook with an error means that it can't be caught, so it is fought down to 0.
        // Otherwise the fight stops at 0.4, which leaves it alive for the dice.
        if (!Fight(wild, until: outlook.IsErrorResult ? 0 : 0.4f))
            return Retreat(wild);

        var result = outlook.Result;
        // Only a miss leads to another throw. The loop doesn't start for a dead creature, and ends
        // when the dice run out.
        while (!wild.IsDead && result != CatchResult.Success && Hero.EquipCells.CatchBallCell.Stack is not null)
        {
            result = Throw(wild);
            if (result is not (CatchResult.Miss or CatchResult.Success))
                break;
        }

        return Did($"tries to catch {wild.AvatarId} of level {wild.Level}: {result}", 0);
    }

    /// <summary>The guards that a beacon calls are a matter of the scene, and so only take their time here.</summary>
    private Move BreakBeacon(List<string> places) => Then(GetFit(forBoss: true), () => Seek(
        "beacon", places, () => Location.ResourceObjects.ToList().Where(one => one.Description.CursedNexus && one.Amount > 0),
        one => one.Position,
        beacon =>
        {
            // Seek offers only cursed nexuses with some amount left, so a broken beacon isn't
            // harvested again.
            Harvest(beacon, "mur_resourse_primary_nexus_seed_1");
            return Did("breaks the beacon", 90);
        }));

    private Move RepelInvasion() => Then(GoTo("home"), () => Then(GetFit(forBoss: false), () =>
    {
        FightInvasion();
        return Did("repels an invasion");
    }));

    /// <summary>
    /// Being fit comes before the journey, since Rest would lead back home from the arena.
    /// </summary>
    private Move FightInArena(int waves) =>
        Then(GetFit(forBoss: true), () => Then(GoTo("arena"), () => Did($"reaches wave {FightWaves(waves)}")));
}
