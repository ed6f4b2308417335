using Murvel.Shared.Diagnostics;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>What several reward kinds share while they are built.</summary>
internal static class RewardNodeExtension
{
    /// <summary>The id under "resource". The premium currency changes only by transactions, so it would fail when awarded.</summary>
    public static string GetWritableResourceId(this RawNode node)
    {
        var id = node.GetId<ResourceDescription>("resource");
        node.Require(id != Player.DonutResourceId, "resource", "the premium currency is given by a reward of type \"donut\"");
        return id;
    }

    /// <summary>Logs a mistake of the design data that still leaves a working reward.</summary>
    public static void LogRewardMistake(this RawNode node, string message) =>
        GameLog.Error($"References. {message}\n{JSONUtil.ToJsonText(node, minify: true)}");
}
