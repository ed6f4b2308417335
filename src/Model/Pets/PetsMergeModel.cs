namespace Murvel.Model.Pets;

/// <summary>Prices rank-ups in gold. The window buys them from the server.</summary>
public sealed class PetsMergeModel
{
    public int GetRankUpCost(PetModel pet, int rank) => pet.SkinDescription.Ranks.GetRank(rank).RankUpPrice;

    public int GetRankUpCost(PetModel pet) => GetRankUpCost(pet, pet.Rank + 1);

    /// <summary>Raises a rank for which the gold has been paid.</summary>
    /// <returns>False if the codex hasn't unlocked it.</returns>
    public bool RankUp(PetModel pet, int rank)
    {
        if (!pet.CanRankUp())
            return false;

        var analytics = pet.GetAnalyticsMurvelStatusContext().UpdateViaField("merge");
        pet.SetRank(rank);
        analytics.UpdateViaField("");
        return true;
    }

    /// <summary>For all ranks that the codex has unlocked.</summary>
    public int CalculateCostToMaxRank(PetModel pet) =>
        Enumerable.Range(pet.Rank + 1, Math.Max(0, pet.CodexPetModel.RankCapacity - pet.Rank)).Sum(rank => GetRankUpCost(pet, rank));
}
