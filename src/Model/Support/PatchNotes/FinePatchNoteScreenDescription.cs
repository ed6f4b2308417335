using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Support;

/// <summary>A page of news. Titles and texts are terms.</summary>
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
[TypeKey<FinePatchNoteScreenDescription>("simple")]
public class FinePatchNoteScreenDescription(RawNode node)
{
    public string Title { get; } = node.GetTerm("title");

    public string TitleIcon { get; } = node.GetAddress("title_icon");

    public string Text { get; } = node.GetTerm("text");

    /// <summary>A path on the content server.</summary>
    public string Image { get; } = node.GetString("image");

    public string ButtonText { get; } = node.GetTerm("button_text");
}
