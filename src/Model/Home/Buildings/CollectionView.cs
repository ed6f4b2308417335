/*
 * Reads the texts, pictures and stack mapping of a collection's window from its node, and puts a
 * default text on the finalize action when the node has none.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>What the window of a collection shows.</summary>
public sealed class CollectionView(string id, RawNode node) : Description(id)
{
    private const string DefaultFinalizeActionText = "ui_clan_building_button_switch_to_collection";

    public string Name { get; } = node.GetTerm("name");

    public string Sprite { get; } = node.GetAddress("sprite");

    public float SpriteSize { get; } = node.GetFloat("sprite_size", 1);

    public string TitleIcon { get; } = node.GetAddress("title_icon");

    public bool HideBackground { get; } = node.GetBool("hide_background");

    public string PostFinalizeDialogHeader { get; } = node.GetTerm("post_finalize_dialog_header");

    public string PostFinalizeDialogText { get; } = node.GetTerm("post_finalize_dialog_text");

    /// <summary>
    /// The key is checked first, so that a missing one leads to the default and not to whatever
    /// GetTerm gives for it.
    /// </summary>
    public string FinalizeActionText { get; } =
        node.ContainsKey("finalize_action_text") ? node.GetTerm("finalize_action_text") : DefaultFinalizeActionText;

    /// <summary>
    /// Compares texts, not the presence of the key, so a node that spells out the default term also
    /// gives false.
    /// </summary>
    public bool NamesFinalizeAction => FinalizeActionText != DefaultFinalizeActionText;

    public string InfoText { get; } = node.GetTerm("info_text");

    public IReadOnlyDictionary<string, int> CollectionObjectMapping { get; } = node.GetIntDictionary("stack_ids");
}
