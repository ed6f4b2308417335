/*
 * Reads one build's number and texts from a node; Find takes the text of the given language, falls
 * back to English if that is missing or empty, and otherwise gives an empty string.
 */
using Murvel.Client.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

/// <summary>What changed in one build, by the names of languages.</summary>
public sealed class PatchNoteDescription(RawNode node)
{
    private readonly RawNode? _descriptions = node.GetNode("descriptions", noFail: true);

    public int BuildNumber { get; } = node.GetInt("build_number");

    public string Find(Language language) =>
        _descriptions?.GetString(language.Name, string.Empty) is { Length: > 0 } text
            ? text
            : _descriptions?.GetString(Language.English.Name, string.Empty) ?? string.Empty;
}
