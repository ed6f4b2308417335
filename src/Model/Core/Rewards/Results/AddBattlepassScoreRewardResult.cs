namespace Murvel.Model.Core;

/// <summary>Score was added to a battle pass.</summary>
public sealed class AddBattlepassScoreRewardResult(string type, string battlepassId, int score) : RewardResult(type)
{
    public string BattlepassId { get; } = battlepassId;

    public int Score { get; } = score;
}
