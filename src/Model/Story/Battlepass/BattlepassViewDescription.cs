/*
 * Reads the name, icons, background and optional ladder view of one pass from its node, once,
 * while the object is built.
 */
using Murvel.Model.Challenges;
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>How the windows show a battle pass.</summary>
public sealed class BattlepassViewDescription(RawNode node, References references)
{
    public string Name { get; } = node.GetTerm("name");

    public string ScoreIcon { get; } = node.GetAddress("score_icon");

    public string PanelButtonIcon { get; } = node.GetAddress("panel_button_icon");

    public string Background { get; } = node.GetAddress("background");

    /// <summary>Icons by reward line id.</summary>
    public IReadOnlyDictionary<string, string> LineIcons { get; } =
        node.TryGetNode("line_icons").Keys.ToDictionary(lineId => lineId, lineId => node.TryGetNode("line_icons").GetAddress(lineId));

    /// <summary>
    /// Looked up during construction, so the ladder views must be loaded before the passes. Windows
    /// must cope with null.
    /// </summary>
    public LadderRewardViewDescription? ScoreLadderRewardView { get; } =
        references.LadderRewardViews.GetOptional(node, "score_ladder_reward_view_id");
}
