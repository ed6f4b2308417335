/*
 * Divides the counts of five kinds of DNA pod in the shop inbox by a divisor per kind; a second
 * run would divide them again.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Pods hold more DNA than before: fewer of them wait in the shop inbox.</summary>
public sealed class Migration79_DnaPodOrdersRescale : Migration
{
    private static readonly Dictionary<string, double> _divisors = new()
    {
        ["mur_lootbox_universal_murvel_dna_1_common"] = 2.5,
        ["mur_lootbox_universal_murvel_dna_2_common"] = 2.5,
        ["mur_lootbox_universal_murvel_dna_3_common"] = 3,
        ["mur_lootbox_universal_murvel_dna_4_common"] = 2.5,
        ["mur_lootbox_universal_murvel_dna_5_common"] = 2,
    };

    public override void Run(RawNode data)
    {
        foreach (var item in data.TryGetPath("player", "shop_inbox").GetNodeList("items"))
        {
            int count = item.GetInt("count");
            // Rounding up leaves at least one pod of any positive count: with 2.5, 5 become 2, 6
            // become 3 and 1 stays 1.
            if (count > 0 && _divisors.TryGetValue(item.GetString("id"), out double divisor))
                item["count"] = (int)Math.Ceiling(count / divisor);
        }
    }
}
