using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>Working pets gain experience, the more the higher the player's level.</summary>
public sealed class VipPetExperienceDescription(RawNode node)
{
    /// <summary>Seconds in which a step's amount is gained.</summary>
    public double WorkerExperiencePeriod { get; } = node.GetDouble("worker_experience_period");

    /// <summary>In ascending order of level.</summary>
    public IReadOnlyList<VipPetExperienceStep> Steps { get; } = node.GetNodeList("steps")
        .ConvertAll(step => new VipPetExperienceStep(step.GetInt("min_required_player_level"), step.GetDouble("amount")));

    public double GetExperienceAmountForLevel(int playerLevel)
    {
        for (var i = Steps.Count - 1; i >= 0; i--)
        {
            if (Steps[i].MinRequiredPlayerLevel <= playerLevel)
                return Steps[i].Amount;
        }

        return 0;
    }
}

public sealed record VipPetExperienceStep(int MinRequiredPlayerLevel, double Amount);
