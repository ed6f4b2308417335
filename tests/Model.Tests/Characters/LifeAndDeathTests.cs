/*
 * Checks how characters lose health, heal, die and leave loot, and what of that a save keeps. Most
 * tests hit or kill a dummy from the arena and read its health, its events or its inventories.
 * Death and loot are separate steps: a creature dies first, and `MakeDrop` then fills its corpse.
 * One test throws random happenings at the player and checks after each that health and death
 * still agree.
 */
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Items;

namespace Murvel.Model.Tests.Characters;

public class LifeAndDeathTests
{
    private readonly TestWorld _test = Arena.Create();

    [Fact]
    public void ADuelEndsInOneDeathOneAwardWornGearAndLoot()
    {
        var test = TestWorld.EmptyHanded(seed: 7);
        test.SetStoryLevel(10);
        var sword = (DurabilityInventoryStack)test.Wear("mur_weapon_melee_sword_1_common");
        var coat = (DurabilityInventoryStack)test.Wear("mur_armor_body_1_common");
        var machine = test.Spawn(Arena.Tripod, Vector3.UnitZ);
        var (deaths, awards) = (0, new List<int>());
        machine.OnDeath += () => deaths++;
        test.Player.OnExpGained += (before, after) => awards.Add(after - before);

        test.Duel(test.Character, machine);
        test.Advance(3);
        machine.MakeDrop();

        Assert.Equal((1, false), (deaths, test.Character.IsDead));
        // The list must hold exactly one amount, so a second award for the same death fails too.
        // The product is cut down to a whole number, not rounded.
        Assert.Equal([(int)(machine.AvatarDescription.GetExpGainAmount(1) * 1.5)], awards);
        // Both ends are left out on purpose: the gear must have worn by at least one point and
        // must not be broken.
        Assert.InRange(sword.Durability, 1, sword.MaxDurability - 1);
        Assert.InRange(coat.Durability, 1, coat.MaxDurability - 1);
        Assert.True(machine.DeadCheckUse());

        // Copied into a list before the reload, as the query would otherwise run only at the
        // comparison. The corpse is then found again by its instance id.
        var loot = machine.Inventories.GetAllStacks().Select(stack => (stack.Id, stack.GetAmount(), stack.IsLoot)).ToList();
        test.Reload();
        Assert.True(test.Location.Characters.TryGetCharacterByInstanceId(machine.InstanceId, out var corpse));
        Assert.Equal(loot, corpse.Inventories.GetAllStacks().Select(stack => (stack.Id, stack.GetAmount(), true)));
        Assert.True(corpse.IsDead);
    }

    [Fact]
    public void AKillingHitIsAnnouncedInOrder()
    {
        var dummy = _test.Dummy();
        var events = new List<string>();
        dummy.OnHealthChange += (from, to, resisted, critical, _) => events.Add($"{from}>{to} {resisted} {critical}");
        dummy.OnDeath += () => events.Add($"death, idle: {dummy.Actions.IsEmpty}");
        dummy.OnHit += hit => events.Add($"hit {hit.Damage}");
        // Gives the queue something to hold, so that "idle: True" at the death proves it was
        // emptied before `OnDeath`.
        dummy.DelayAction(5);

        dummy.Hit(new HitParams { Damage = 5000, ResistedAmount = 7, IsCritical = true });
        dummy.Hit(new HitParams { Damage = 1 });
        dummy.HealInstant(50);

        // The blow of 5000 is reported as the 1000 health it really took, while `LastHit` keeps
        // the 5000. The later hit and the heal add no events, because the dummy is already dead.
        Assert.Equal(["1000>0 7 True", "1000>0 0 False", "death, idle: True", "hit 1000"], events);
        Assert.Equal((5000, _test.Clock.Now), (dummy.LastHit.Damage, dummy.DeathTs));
    }

    [Fact]
    public void OnlyThePlayersSideEarnsAKillAndOnlyOnce()
    {
        // Experience is dropped once the player is at the level cap that the story sets, so the
        // story is moved on first.
        _test.SetStoryLevel(10);
        var (stranger, defender) = (_test.Dummy(), _test.Dummy());
        _test.Character.Taming.AddDefender(defender);

        int Kill(CharacterModel killer)
        {
            var (victim, before) = (_test.Dummy(), _test.Player.Exp);
            victim.HitOverTime(new HitParams { Damage = 5000 }, killer);
            // Falls on a corpse. Were it to count as a kill, the result would be 8 and not 4.
            victim.HitOverTime(new HitParams { Damage = 5000 }, killer);
            return _test.Player.Exp - before;
        }

        Assert.Equal((0, 4, 4), (Kill(stranger), Kill(defender), Kill(_test.Character)));
    }

    [Fact]
    public void APetKeepsItsLastPointAndAnImmortalAllOfThem()
    {
        var pet = _test.GivePet("lizard_1").CharacterModel;
        pet.Hit(new HitParams { Damage = 5000 });
        Assert.Equal((1, false), (pet.Stats.Health.Amount, pet.IsDead));

        var dummy = _test.Dummy();
        dummy.Immortal.SetImmortalBehavior(true);
        dummy.Immortal.SetImmortalConversation(true);
        // Immortality has two independent reasons here. Ending one must leave the dummy protected
        // by the other.
        dummy.Immortal.SetImmortalBehavior(false);
        dummy.Hit(new HitParams { Damage = 5000 });
        Assert.Equal(0, dummy.Lost());
    }

    [Fact]
    public void MosquitoBitesWeakenHealingUntilTheyFade()
    {
        var player = _test.Character;
        player.Hit(new HitParams { Damage = 120 });
        player.Stats.Mosquito.Amount = 150;

        player.HealInstant(100);
        // Of the 100 healed only half arrives: 120 lost less 50 leaves 70. After 80 s the bites
        // have faded and a heal counts in full.
        Assert.Equal(70, player.Lost());
        _test.Advance(80);
        Assert.Equal(100, player.CalculateAppliedHeal(100));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void HealthStaysWithinItsBoundsWhateverHappens(int seed)
    {
        // One seed drives the world and the choice of happenings, so a failing case can be run
        // again with the same steps.
        var (test, random) = (TestWorld.EmptyHanded(seed: seed), new Random(seed));
        // The ranges go past what is sensible: damage and heals may be negative, and the health
        // modifier runs from 0.2 to just under 3.2, so it lowers the maximum as well as raising
        // it.
        Action<CharacterModel>[] happenings =
        [
            player => player.Hit(new HitParams { Damage = random.Next(-50, 150) }),
            player => player.HealInstant(random.Next(-50, 400)),
            player => player.HealRegen(random.Next(300), random.Next(1, 6)),
            player => player.Apply("max_health", random.Next(1, 9), effect => effect.Modifier = 0.2f + 3 * random.NextSingle()),
            player => player.Apply("poison_damage_over_time", 3, effect => (effect.TickPeriod, effect.Amount) = (1, random.Next(200))),
            player => player.Digestion.OnFoodConsumed(test.Item("mur_consumable_secondary_roast_4")),
            player => player.Equip.ClearCells(),
            player => player.SetLevel(random.Next(1, 80)),
            player => player.Revive(),
            _ => test.Wear("mur_armor_hat_4_common"),
            _ => test.Advance(random.Next(3), step: 0.5),
        ];

        for (var i = 1; i <= 600; i++)
        {
            test.Bag.ClearCells();
            happenings[random.Next(happenings.Length)](test.Character);
            // Makes 15 reloads in 600 steps, each up to 699 s later, so saves are taken in the
            // middle of effects, meals and death.
            if (i % 40 == 0)
                test.Reload(secondsAway: random.Next(700));

            // Read anew in each round, since a reload replaces the character.
            var health = test.Character.Stats.Health;
            Assert.InRange(health.Amount, 0, health.Maximum);
            Assert.Equal(health.Amount == 0, test.Character.IsDead);
        }
    }

    [Fact]
    public void AnEffectOnMaximumHealthDoesNotOutliveASave()
    {
        var maximum = _test.Character.Stats.Health.Maximum;
        _test.Character.Apply("max_health", 60, effect => effect.Modifier = 3);
        // The effect raises the current health along with the maximum, so both have to come down
        // again after the load.
        Assert.Equal(3 * maximum, _test.Character.Stats.Health.Amount);

        _test.Profile.Player.Character.Stats.Health.MaxHealthMultiplierFromStatusEffect = 3; // As older versions saved it.
        _test.Reload();

        Assert.Equal((maximum, maximum), (_test.Character.Stats.Health.Maximum, _test.Character.Stats.Health.Amount));
    }

    /// <summary>
    /// Cells come in eights: 16 swords fit 16 cells and 17 need 24. For 40 swords 48 are expected,
    /// so the count is not simply rounded up to the next eight.
    /// </summary>
    [Theory]
    [InlineData(16, 16)]
    [InlineData(17, 24)]
    [InlineData(40, 48)]
    public void ACorpseHoldsAllOfItsLoot(int swords, int cells)
    {
        var dummy = _test.Dummy();
        // The extra backpack makes room for the 40 swords, each of which must be accepted while
        // the dummy is alive.
        dummy.Inventories.AddInventory(dummy, _test.References.Inventories["mur_backpack_30_slots"]);
        for (var i = 0; i < swords; i++)
            Assert.True(dummy.Inventories.Add(_test.NewStack("mur_weapon_melee_sword_1_common")));

        dummy.Stats.Health.Kill();
        dummy.MakeDrop();

        Assert.Equal(swords, dummy.Inventories.OccupiedCellsCount());
        Assert.Equal(cells, dummy.Inventories.CellsCount());
        // The spare cells count too: nothing can be put into a corpse, not even where it is empty.
        Assert.All(dummy.Inventories.InventoryParts.SelectMany(part => part.Cells), cell => Assert.True(cell.IsTakeOnly));
    }

    [Fact]
    public void EveryCreatureThatHasADropLeavesOne()
    {
        foreach (var avatar in _test.References.Avatars.Values.Where(avatar => avatar.Drop?.StackCollection != null))
        {
            var creature = _test.Spawn(avatar.Id, level: 60);
            var loot = new List<IInventoryStack>();
            creature.Stats.Health.Kill();
            creature.MakeDrop(loot);
            // The id is the failure message. The loop stops at the first creature without loot, so
            // others may follow once that one has some.
            Assert.True(loot.Count > 0, avatar.Id);
        }
    }
}
