using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Migrations.Pets;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>
/// Ranks take more DNA than before. What a player has gathered still pays for as many ranks as it would have, and for the
/// same share of the next one.
/// </summary>
public sealed class Migration63_CodexDnaRescale : Migration
{
    /// <summary>DNA for each rank of a species: five ranks to a stage. The last number ends the list.</summary>
    private static readonly int[] _oldGlobalDnaChain1 =
    [
        10, 20, 30, 40, 50,
        70, 90, 110, 130, 150,
        180, 210, 240, 270, 300,
        350, 400, 450, 500, 550,
        630, 710, 790, 870, 950,
        1000000,
    ];

    private static readonly int[] _newGlobalDnaChain1 =
    [
        10, 30, 40, 90, 110,
        130, 200, 250, 650, 750,
        900, 1700, 1900, 4000, 4500,
        5000, 10000, 12000, 20000, 23000,
        30000, 35000, 50000, 80000, 90000,
        1000000,
    ];

    /// <summary>Species without a first stage get it for nothing and pay for the first rank of the second.</summary>
    private static readonly int[] _oldGlobalDnaChain2 = [0, 0, 0, 0, 0, 220, .. _oldGlobalDnaChain1[6..]];

    private static readonly int[] _newGlobalDnaChain2 = [0, 0, 0, 0, 0, 410, .. _newGlobalDnaChain1[6..]];

    public override void Run(RawNode data)
    {
        var player = data.TryGetNode("player");
        var records = PetCodex.Records(player);
        var species = player.TryGetNode("codex_book").GetOrCreateNode("codex_pets", "murvel_species");
        foreach ((string id, string[] chain) in PetSpecies.EvoChains)
        {
            var node = species.TryGetNode(id);
            int dna = node.GetInt("dna_points");
            if (dna == 0)
                continue;

            int rank = FindNextRank(records, chain);
            node["dna_points"] = PetSpecies.StageOf(chain[0]) == 1
                ? Convert(dna, rank, _oldGlobalDnaChain1, _newGlobalDnaChain1)
                : Convert(dna, rank, _oldGlobalDnaChain2, _newGlobalDnaChain2);
        }
    }

    /// <summary>
    /// The rank after the highest that is unlocked. While none is, each stage counts as reached, but not its first rank.
    /// </summary>
    private static int FindNextRank(RawNode records, string[] chain)
    {
        int last = -1;
        foreach (string skin in chain)
        {
            int capacity = records.TryGetNode(skin).GetInt("rank_capacity");
            if (last == -1 || capacity > 0)
                last = PetSpecies.FirstRankOf(skin) + capacity - 1;
        }

        return last + 1;
    }

    private static int Convert(int dna, int rank, int[] oldCosts, int[] newCosts)
    {
        int i = Math.Min(rank, oldCosts.Length - 1);
        int converted = 0;
        while (dna > oldCosts[i])
        {
            dna -= oldCosts[i];
            converted += newCosts[i];
            if (i == oldCosts.Length - 1)
                break;
            i++;
        }

        return converted + (int)Math.Ceiling((double)dna * newCosts[i] / oldCosts[i]);
    }
}
