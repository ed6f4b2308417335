using System.Globalization;
using System.Text.Json.Nodes;
using Murvel.Model.Story;
using Murvel.Server.Core;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Server.Shop;

/// <summary>Grants the gold and the VIP days of a pass's levels, each once, and no further than the player's stored save has come.</summary>
public sealed class GetBattlepassLevelRewardCommand(EconomyStore economy, ProfileStore profiles, GameServerOptions options) : ICommand
{
    private const string AllTiers = "all";

    /// <summary>Of a season's last level; far more than its tasks have the score for.</summary>
    private const int MostRepeats = 200;

    /// <summary>Levels that a player may reach from one save to the next.</summary>
    private const int MostUnsaved = 4;

    /// <summary>Characters of a list with every line of every level of a pass.</summary>
    private const int LongestList = 64 * 1024;

    public CommandType Name => CommandType.get_battlepass_level_reward;

    public int LargestRequest => 3 * LongestList + ICommand.UsualRequest;

    public async Task<JsonObject> RunAsync(CommandRequest request)
    {
        if (!JSONUtil.TryParseText($$"""{"list":{{request.Text("rewards_list", LongestList)}}}""", out var parsed))
            throw new CommandException("bad field rewards_list");

        var claims = parsed!.GetObjectList("list");
        // A game's own server has nobody to protect, and authors skip levels there.
        var saved = options.IsAlone ? await profiles.ReadPlayerAsync(request.Account.Uid, static player => player, "battlepasses") : null;
        return await economy.RunAsync(request, player =>
        {
            var granted = claims.Count(claim => Grant(player, claim as RawNode ?? [], saved));
            return player.Wallet.Answer(isNew: granted > 0 || claims.Count == 0);
        });
    }

    private static bool Grant(PlayerAccount player, RawNode claim, RawNode? saved)
    {
        var (passId, variantId, level, tier, line) =
            (Text("battlepass_id"), Text("variant_id"), Text("level"), Text("tier"), Text("reward_line_id"));
        var rewards = int.TryParse(level, CultureInfo.InvariantCulture, out var number)
            && (saved is null || number <= PublicProfile.PassLevelOf(saved, passId, variantId) + MostUnsaved)
            ? FindLevel(player, passId, variantId, number)?.RewardsByLine.GetValueOrDefault(line)?.FindAll(each => each.Tier == tier)
            : null;
        if (rewards is not { Count: > 0 })
            throw new CommandException(CommandException.Missing);

        // A player is in one tier, and gets its reward besides that for all.
        var id = $"{passId}/{variantId}/{number}/{line}/{(tier == AllTiers ? AllTiers : "own")}";
        if (!player.Wallet.Book("battlepass_level", id, rewards.Sum(each => each.Reward.GoldAmount)))
            return false;

        if (rewards.Sum(each => each.Reward.VipDays) is > 0 and var days)
            player.Vips.Extend(VipTimes.Global, days * TimeSpan.SecondsPerDay);
        return true;

        string Text(string name) => claim.GetValueOrDefault(name) as string ?? string.Empty;
    }

    /// <summary>None in a season that hasn't begun.</summary>
    private static BattlepassLevelRewardsItemDescription? FindLevel(PlayerAccount player, string passId, string variantId, int number)
    {
        var references = player.References;
        if (variantId.Length == 0)
            return passId == references.BattlepassStory.Id ? references.BattlepassStory.LevelRewards.GetValueOrDefault(number) : null;

        var season = references.BattlepassCyclics.GetValueOrDefault(passId)?.Variants.GetValueOrDefault(variantId);
        if (season is null || season.StartTs > player.Now)
            return null;

        var last = season.Battlepass.Levels[season.Battlepass.Levels.Keys.Max()];
        var isRepeat = last.IsInfinite && number > last.Level && number <= last.Level + MostRepeats;
        return season.LevelRewards.GetValueOrDefault(isRepeat ? last.Level : number);
    }
}
