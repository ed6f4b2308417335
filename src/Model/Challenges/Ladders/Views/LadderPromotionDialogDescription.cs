/*
 * Holds the texts and sprites for both directions of a division change, read once from a single
 * node. Whoever shows the window picks the promotion or the demotion set; the button text and the
 * sound are shared by both.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>The window that tells of a change of division.</summary>
public sealed class LadderPromotionDialogDescription(RawNode node, References references)
{
    public string HeaderPromotionTerm { get; } = node.GetTerm("header_promotion_term");

    public string HeaderDemotionTerm { get; } = node.GetTerm("header_demotion_term");

    public string TitlePromotionTerm { get; } = node.GetTerm("title_promotion_term");

    public string TitleDemotionTerm { get; } = node.GetTerm("title_demotion_term");

    public string DescriptionPromotionTerm { get; } = node.GetTerm("description_promotion_term");

    public string DescriptionDemotionTerm { get; } = node.GetTerm("description_demotion_term");

    public string PromotionCharacterSprite { get; } = node.GetAddress("promotion_character_sprite");

    public string DemotionCharacterSprite { get; } = node.GetAddress("demotion_character_sprite");

    public string ButtonTerm { get; } = node.GetTerm("button_term");

    /// <summary>
    /// The one optional entry here, looked up among the audio views by id; callers must be ready
    /// for null.
    /// </summary>
    public AudioView? ShowSound { get; } = references.AudioViews.GetOptional(node, "show_sound_id");
}
