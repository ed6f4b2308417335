using Murvel.Client.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

/// <summary>What changed in the game, by build.</summary>
public sealed class PatchNotesDescription(RawNode tree)
{
    public List<PatchNoteDescription> Items { get; } = tree.GetNodeList("patch_notes").ConvertAll(node => new PatchNoteDescription(node));

    /// <summary>The newest notes after one build up to another. Notes that lack the language are given in English.</summary>
    public (int BuildNumber, string Text)? GetPatchNotes(int last, int current, Language language)
    {
        var note = Items.Where(item => item.BuildNumber > last && item.BuildNumber <= current).MaxBy(item => item.BuildNumber);
        return note is null ? null : (note.BuildNumber, note.Find(language));
    }
}
