namespace Murvel.Client.Support;

/// <summary>What an article consists of.</summary>
public enum ZendeskHtmlComponentType
{
    HEADER,
    TEXT,
    LINK,
    IMAGE,
    LINEBREAK,
    TABLE,
    TABLE_ROW,
    ROWBREAK,

    /// <summary>The end of a cell.</summary>
    COLUMNBREAK,

    /// <summary>A small picture in the line.</summary>
    ICON,
}
