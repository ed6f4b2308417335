namespace Murvel.Shared.Serialization;

/// <summary>How a tree is written as JSON text.</summary>
[Flags]
public enum JsonTextOptions
{
    None = 0,

    /// <summary>One entry a line, two spaces a level.</summary>
    Indented = 1,

    /// <summary>Leaves out object entries that hold null.</summary>
    SkipNulls = 2,

    /// <summary>Writes every character outside ASCII as an escape.</summary>
    EscapeUnicode = 4,

    /// <summary>
    /// For people who edit texts in the file: a line break inside a text is a real one, a bullet an escape.
    /// </summary>
    OpenText = 8,
}
