/*
 * Gives the windows one type for both kinds of reward: the constructor used decides which of the
 * two description fields is set, and a null reward description marks a technology. The identifying
 * properties are read through the level and its pass, so nothing is copied here. Award gives the
 * reward first and then reports it to the pass's collected rewards.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Shared.Data;

namespace Murvel.Model.Story;

/// <summary>A reward of a level: one to collect, or a technology, which is only shown and opens by its own requirement.</summary>
public sealed class BattlepassReward
{
    private readonly BattlepassLevelRewardDescription? _description;
    private readonly TechnologyDescription? _technologyDescription;
    private readonly BattlepassLevel _level;
    private readonly World _world;

    public BattlepassReward(BattlepassLevelRewardDescription description, BattlepassLevel level, World world) =>
        (_description, _level, _world) = (description, level, world);

    public BattlepassReward(TechnologyDescription technology, BattlepassLevel level, World world) =>
        (_technologyDescription, _level, _world) = (technology, level, world);

    public string BattlepassId => _level.Battlepass.Description.Id;

    public string? BattlepassVariantId => _level.Battlepass.VariantId;

    public int BattlepassLevel => _level.Level;

    public bool IsTechnology => _description is null;

    /// <summary>
    /// False for a technology too, as the pattern doesn't match a null description.
    /// </summary>
    public bool IsServerReward => _description is { Reward.IsServerReward: true };

    public BattlepassLevelRewardDescription? GetDescriptionOrNull() => _description;

    public TechnologyDescription? GetTechnologyOrNull() => _technologyDescription;

    public void Award()
    {
        // A technology is neither given nor recorded as collected.
        if (_description is null)
            return;
        _description.Reward.Award(
            _world, toPlayerInventory: false, ShopV2InboxItemType.Battlepass_level_reward, "battlepass", BattlepassId);
        _level.Battlepass.LevelRewards.OnLevelRewardsCollected(_level.Level, _description);
    }
}
