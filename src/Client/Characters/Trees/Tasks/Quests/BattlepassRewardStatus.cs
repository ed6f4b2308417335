namespace Murvel.Client.Characters;

/// <summary>What a tree asks of a level of a pass.</summary>
public enum BattlepassRewardStatus
{
    RewardAvailable,
    RewardClaimed,
}
