using Murvel.Client.Characters;
using Murvel.Platform.Ui;

namespace Murvel.Client.Support;

/// <summary>A part of an article, in the order in which it is read.</summary>
/// <param name="Text">Plain: without tags, with all its characters as they are meant.</param>
public sealed record Brk_ZendeskHtmlComponent(ZendeskHtmlComponentType Type, string Text = "")
{
    /// <summary>Where a link leads, also one around a picture; empty for none.</summary>
    public string Link { get; init; } = "";

    /// <summary>The address of a picture.</summary>
    public string Source { get; init; } = "";

    public bool IsBold { get; init; }

    public bool IsItalic { get; init; }

    /// <summary>The rows of a table, the parts of a row.</summary>
    public IReadOnlyList<Brk_ZendeskHtmlComponent> Children { get; init; } = [];
}
