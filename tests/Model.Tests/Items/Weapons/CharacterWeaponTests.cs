/*
 * Checks which weapon a character fights with, when a combo continues, and how hit states
 * alternate. A weapon set by an attack comes before an override, and that before the worn item; a
 * worn item that breaks leaves the character as if unarmed. The combo and hit state tests work on
 * the weapon descriptions alone, without a worn item.
 */
using System.Numerics;
using Murvel.Model.Items;
using static Murvel.Model.Tests.Items.ItemIds;

namespace Murvel.Model.Tests.Items;

public class CharacterWeaponTests
{
    private readonly TestWorld _test = TestWorld.EmptyHanded();

    private CharacterWeaponModel Weapon => _test.Player.Character.Weapon;

    [Fact]
    public void ABrokenWeaponIsNotFoughtWith()
    {
        // Taken before anything is worn, as the unarmed state that a broken weapon has to return
        // to.
        var bare = (Weapon.Description, Weapon.AttackRange, Weapon.Stack);
        _test.Wear(Sword);
        _test.Reload();
        Assert.Equal((Sword, 13), (Weapon.Description?.Id, Weapon.Damage));

        var events = new List<string>();
        Weapon.Changed += () => events.Add("changed");
        Weapon.DurabilityChanged += (_, _, durability) => events.Add($"durability {durability}");
        (Weapon.Stack as DurabilityInventoryStack)?.ChangeDurability(int.MinValue);

        Assert.Equal(bare, (Weapon.Description, Weapon.AttackRange, Weapon.Stack));
        // However large the loss, durability ends at 0 and is reported once. Changed isn't raised,
        // although description and stack are different now, so a listener that cares about
        // breakage needs DurabilityChanged.
        Assert.Equal(["durability 0"], events);
    }

    [Fact]
    public void AnAttacksWeaponWinsOverAnOverrideAndThatOverTheItem()
    {
        var sword = _test.Wear(Sword);
        var rifle = _test.References.Weapons["mur_weapon_range_rifle_2_common"];
        var attack = _test.References.Attacks.Values.First(attack => attack.Weapon is not null);

        Weapon.Override(rifle);
        // An override has no item behind it, so Stack is null although a sword is worn.
        Assert.Equal((rifle, null, 7f), (Weapon.Description, Weapon.Stack, Weapon.AttackRange));
        Weapon.SetAttackDescription(attack);
        Assert.Same(attack.Weapon, Weapon.Description);

        Weapon.SetAttackDescription(null);
        Weapon.Override(null);
        Assert.Same(sword, Weapon.Stack);
    }

    /// <summary>
    /// In the first row the attacker stays within reach and time, and the sixth attack becomes a
    /// scenario. Moving 1.6 between attacks, or standing still but waiting 3.5, yields simple
    /// attacks throughout.
    /// </summary>
    [Theory]
    [InlineData("mur_weapon_melee_sword_2_common", 1.4f, 3, "simple simple simple simple simple scenario")]
    [InlineData(Sword, 1.6f, 1, "simple simple simple simple simple simple")]
    [InlineData(Sword, 0, 3.5, "simple simple simple simple simple simple")]
    public void AComboGoesOnOnlyWhileTheAttackerStaysAndKeepsAtIt(string id, float stride, double pause, string expected)
    {
        var (weapon, combo) = (_test.References.Weapons[id], new WeaponComboModel());
        var types = new List<string>();
        for (int i = 0; i < 6; i++)
        {
            var position = new Vector3(stride * i, 0, 0);
            // Resolved before Advance, so that the list holds the attack due now and not the one
            // after it.
            types.Add(combo.ResolveAttackActionDescription(weapon, position, pause * i).Type);
            combo.Advance(weapon, position, pause * i);
        }

        Assert.Equal(expected, string.Join(' ', types));
    }

    [Fact]
    public void HitStatesTakeTurnsInEachWorldByItself()
    {
        var selector = _test.References.Weapons[Sword].HitStateSelector;
        var other = new TestWorld().World;

        // Both worlds share one selector, and each must see 1 and then 0. A turn kept in the
        // selector itself would alternate across the worlds and give 1, 0, 1, 0.
        Assert.Equal([1, 1, 0, 0], new[] { _test.World, other, _test.World, other }.Select(selector.GetCurrentHitState));
    }
}
