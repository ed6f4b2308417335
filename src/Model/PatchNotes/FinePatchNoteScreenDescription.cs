/*
 * Holds what the pages of patch notes have in common and picks the class for each page from its
 * "type". Create is the way in: it hands the same node to the chosen constructor, and the
 * subclasses add their rewards to the texts read here.
 */
namespace Murvel.Model.PatchNotes;

/// <summary>A page of news. Titles and texts are terms.</summary>
public class FinePatchNoteScreenDescription(RawNode node)
{
    public string Title { get; } = node.GetString("title", string.Empty);

    public string TitleIcon { get; } = node.GetString("title_icon", string.Empty);

    public string Text { get; } = node.GetString("text", string.Empty);

    public string Image { get; } = node.GetString("image", string.Empty);

    public string ButtonText { get; } = node.GetString("button_text", string.Empty);

    /// <summary>
    /// The names are matched here by hand, so a new kind of page needs its own branch or it ends in
    /// the FormatException.
    /// </summary>
    public static FinePatchNoteScreenDescription Create(RawNode node) => node.GetString("type") switch
    {
        "simple" => new FinePatchNoteScreenDescription(node),
        "compensation" => new FinePatchNoteCompensationScreenDescription(node),
        "reward" => new FinePatchNoteRewardScreenDescription(node),
        var type => throw new FormatException($"no type \"{type}\" for a page of patch notes"),
    };
}
