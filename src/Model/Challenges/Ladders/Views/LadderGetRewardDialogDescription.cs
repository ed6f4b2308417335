/*
 * Reads the reward window's two text terms and its character sprite once from the node, and holds
 * them unchanged.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>The window that hands over a season's reward.</summary>
public sealed class LadderGetRewardDialogDescription(RawNode node)
{
    public string HeaderTerm { get; } = node.GetTerm("header_term");

    public string TitleTerm { get; } = node.GetTerm("title_term");

    public string CharacterSprite { get; } = node.GetAddress("character_sprite");
}
