using Murvel.Model.Pets;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Interface;

/// <summary>The highest level that the player's pets of a species can reach.</summary>
public sealed class LevelCapacityStatusWidgetComponent(Text text) : StatusWidgetComponent
{
    public override void OnSetCodexPet(PetCodexRecordDescription codexPet)
    {
        var (ranks, rank) = (codexPet.PetSkin.Ranks, Codex.GetPetModel(codexPet.PetSkin).RankCapacity);
        text.Value = rank >= ranks.Min.Rank ? ranks.GetRank(rank).LevelCapacity.ToStringLookup() : Unknown;
    }
}
