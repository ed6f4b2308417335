using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>The layout of the codex, its entries in order, and how far the story lets ranks be unlocked.</summary>
public sealed class CodexBookDescription
{
    private readonly List<CodexPetRankUpLimit> _petRankUpLimits;

    public CodexBookDescription(RawNode node, References references)
    {
        RowsPerPage = node.GetInt("rows_per_page");
        ColumnsPerPage = node.GetInt("columns_per_page");
        CodexPetRankUpPackId = node.GetString("pet_rank_up_pack_id");
        CodexPetPresetPackId = node.GetId<ShopV2PackDescription>("pet_preset_pack_id");
        _petRankUpLimits =
        [
            .. node.GetNodeList("pet_rank_up_limits")
                .Select(limit => new CodexPetRankUpLimit(limit.GetInt("rank_limit"), limit.GetInt("required_min_bp_level")))
                .OrderBy(limit => limit.RequiredMinBpLevel),
        ];
        SortedRecords = [.. references.CodexRecords.Values.OrderBy(record => record.View.Sorting)];
        foreach (var pet in SortedRecords.OfType<PetCodexRecordDescription>())
        {
            CodexPets.Add(pet.PetSkin, pet);
            CodexRecordIdToCodexPetMap.Add(pet.Id, pet);
        }

        node.Require(RowsPerPage > 0 && ColumnsPerPage > 0, "rows_per_page", "a page needs a row and a column");
        node.Require(_petRankUpLimits.Count > 0, "pet_rank_up_limits", "needs a limit");
    }

    public int RowsPerPage { get; }
    public int ColumnsPerPage { get; }
    public string CodexPetRankUpPackId { get; }
    public string CodexPetPresetPackId { get; }
    public List<CodexRecordDescription> SortedRecords { get; }

    /// <summary>In the order of the book.</summary>
    public OrderedDictionary<PetSkinDescription, PetCodexRecordDescription> CodexPets { get; } = [];

    public Dictionary<string, PetCodexRecordDescription> CodexRecordIdToCodexPetMap { get; } = [];

    /// <summary>The loot boxes that may hold DNA of each kind.</summary>
    public StacksByProtoPet ProtoPetDnaPodMap { get; } = [];

    public StacksByProtoPet ProtoPetDnaPodMapForCodex { get; private set; } = [];

    public void CacheDependencies(References references)
    {
        foreach (var stack in references.InventoryStacks.Values)
        {
            if (!stack.TryGetLootboxDescription(out var lootbox))
                continue;

            foreach (var item in lootbox.GetAllLootboxItems())
            {
                if (item is { CodexPet: { } pet, Amount: > 0 })
                    ProtoPetDnaPodMap.AddOnce(pet.ProtoPet, stack);
            }
        }

        ProtoPetDnaPodMapForCodex = ProtoPetDnaPodMap.ShownInCodex();
    }

    public CodexPetRankUpLimit GetLimit(int storyBattlepassLevel)
    {
        int index = _petRankUpLimits.Count - 1;
        while (index > 0 && _petRankUpLimits[index].RequiredMinBpLevel > storyBattlepassLevel)
            index--;
        return _petRankUpLimits[index];
    }

    /// <summary>The limit that opens the rank after this one, or else the last.</summary>
    public CodexPetRankUpLimit GetLimitByRank(int petRank) =>
        _petRankUpLimits.Find(limit => limit.RankLimit > petRank) ?? _petRankUpLimits[^1];
}

/// <summary>From a level of the story pass on, ranks can be unlocked up to the limit.</summary>
public sealed record CodexPetRankUpLimit(int RankLimit, int RequiredMinBpLevel);
