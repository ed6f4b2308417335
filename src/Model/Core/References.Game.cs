/*
 * Provides the player record, the random tables and the patch notes, each built on first read.
 */
using Murvel.Model.Support;

namespace Murvel.Model.Core;

/// <content>The records of the game as a whole.</content>
public sealed partial class References
{
    public PlayerDescription PlayerDescription => field ??= Record<PlayerDescription>("player");

    public Descriptions<RandomDescription> Randoms => field ??= CreateDescriptions<RandomDescription>("randoms");

    /// <summary>
    /// Copies the table's values into a list once, keeping their order, so callers go by position
    /// and not by id.
    /// </summary>
    public IReadOnlyList<FinePatchNoteDescription> PatchNotes =>
        field ??= [.. CreateDescriptions<FinePatchNoteDescription>("fine_patch_notes").Values];
}
