/*
 * Wares are generated from their number alone, so the same count gives the same wares each time.
 * The number's last digit picks the good and the tens pick the make, which repeats after 100
 * wares; the number in the name keeps them apart.
 */
namespace Murvel.Fixtures.Showcase;

/// <summary>Something that the trading post sells.</summary>
public sealed record Ware(string Name, string Kind, string Icon, string Mesh, int Price)
{
    private static readonly string[] Makes = ["Plain", "Sturdy", "Old", "Fine", "Carved", "Northern", "Heavy", "Light", "Painted", "Worn"];

    private static readonly (string Name, string Kind, string Icon, string Mesh)[] Goods =
    [
        ("axe", "Tools", "icon/axe", "mesh/axe"), ("pickaxe", "Tools", "icon/pickaxe", "mesh/pickaxe"),
        ("hammer", "Tools", "icon/hammer", "mesh/hammer"), ("sword", "Weapons", "icon/sword", "mesh/sword"),
        ("bow", "Weapons", "icon/bow", "mesh/bow"), ("shield", "Armour", "icon/shield", "mesh/shield"),
        ("barrel", "Camp", "icon/barrel", "mesh/barrel"), ("crate", "Camp", "icon/crate", "mesh/crate"),
        ("lantern", "Camp", "icon/lantern", "mesh/lantern"), ("mushroom", "Food", "icon/mushroom", "mesh/mushroom"),
    ];

    public static Ware[] MakeMany(int count) => [.. Enumerable.Range(0, count).Select(Make)];

    private static Ware Make(int number)
    {
        var (name, kind, icon, mesh) = Goods[number % Goods.Length];
        var make = Makes[number / Goods.Length % Makes.Length];
        // Prices run from 5 to 194. Number 123 becomes "Old sword no. 124": 123 * 37 = 4551, which
        // leaves 181 when divided by 190, so it costs 186.
        return new Ware($"{make} {name} no. {number + 1}", kind, icon, mesh, 5 + number * 37 % 190);
    }
}
