using Murvel.Model.Story;
using Murvel.Shared.Serialization;

namespace Murvel.Worlds.Story;

/// <summary>Gold that a story player has earned or paid, with what the server has to be asked in order to book it.</summary>
/// <param name="Gold">Negative for a price.</param>
public abstract record GoldEntry(int Gold)
{
    public sealed record Claim(IReadOnlyList<BattlepassReward> Rewards)
        : GoldEntry(Rewards.Sum(static reward => reward.GetDescriptionOrNull()!.Reward.GoldAmount));

    public sealed record Payment(int Price, string EntityType, string TransactionId, RawNode Request) : GoldEntry(-Price);
}
