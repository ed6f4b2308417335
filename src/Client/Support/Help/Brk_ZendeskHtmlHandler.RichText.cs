using System.Text;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Support;

/// <content>Parts of an article as one text with the tags of the interface.</content>
public static partial class Brk_ZendeskHtmlHandler
{
    /// <summary>What people write to each other in a ticket isn't taken apart: the desk shows it by itself.</summary>
    public static List<Brk_ZendeskHtmlComponent> ParseHtmlRequest(string html) => [];

    /// <summary>Joins the parts of a paragraph.</summary>
    public static string HandleHtmlComponents(IEnumerable<Brk_ZendeskHtmlComponent> components, Color linkColor)
    {
        var text = new StringBuilder();
        foreach (var component in components)
        {
            text.Append(component.Type switch
            {
                ZendeskHtmlComponentType.ICON => $"<sprite name=\"{component.Source}\">",
                ZendeskHtmlComponentType.LINEBREAK => "\n",
                _ => Dress(component, linkColor),
            });
        }

        return text.ToString();
    }

    /// <summary>Only what stands in the first bold tags, and of that only what stands in the first italic ones; all of it without such tags.</summary>
    public static string RemoveFontTags(string input) => Inside(Inside(input, "b"), "i");

    private static string Inside(string text, string tag)
    {
        var start = text.IndexOf($"<{tag}>", StringComparison.OrdinalIgnoreCase);
        var end = start < 0 ? start : text.IndexOf($"</{tag}>", start, StringComparison.OrdinalIgnoreCase);
        return end < 0 ? text : text[(start + tag.Length + 2)..end];
    }

    private static string Dress(Brk_ZendeskHtmlComponent component, Color linkColor)
    {
        var text = Escape(component.Text).Replace(ExternalMark, " <sprite name=\"icon/extlink\"> ", StringComparison.Ordinal);
        if (component.IsBold)
            text = $"<b>{text}</b>";
        if (component.IsItalic)
            text = $"<i>{text}</i>";
        return component.Type == ZendeskHtmlComponentType.LINK
            ? $"<link={EscapeLink(component.Link)}><color={linkColor}>{text}</color></link>"
            : text;
    }

    /// <summary>Text is no markup, whatever it looks like.</summary>
    private static string Escape(string text) => text.Replace("<", "<noparse><</noparse>", StringComparison.Ordinal);

    /// <summary>An address with signs that would end the tag can't be opened, nor do any harm.</summary>
    private static string EscapeLink(string link) => link.Replace("<", "%3C", StringComparison.Ordinal).Replace(">", "%3E", StringComparison.Ordinal);
}
