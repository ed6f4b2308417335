/*
 * Turns a SaveState and its archive into text fields and one binary file for the upload. Fill
 * assigns by key, so filling the same form again replaces the earlier values.
 */
using System.Globalization;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Core;

/// <summary>The form of the "save" command: the archive and what the server needs to check it.</summary>
public sealed class SaveUpload
{
    public const string ArchiveField = "data";

    public Dictionary<string, string?> Fields { get; } = [];

    public Dictionary<string, byte[]> Files { get; } = [];

    public void Fill(SaveState save, byte[] archive, SaveFlags flags, int buildNumber)
    {
        Files[ArchiveField] = archive;
        Fields["progress_id"] = save.ProgressId;
        Fields["revision"] = Text(save.Revision);
        Fields["ts"] = Text(save.Ts);
        Fields["data_version"] = Text(save.DataVersion);
        Fields["build_number"] = Text(buildNumber);
        Fields["save_index"] = Text(save.SaveIndex);
        // As a number; the enum itself would be written by its names.
        Fields["save_flags"] = Text((int)flags);
        Fields["length"] = Text(archive.Length);
        // In decimal, unlike the eight hex digits of SaveFileStream.ChecksumOf: a hash of 255 is
        // "255" here and "000000ff" there.
        Fields["checksum"] = Text(BinaryHash.Hash(archive));
    }

    /// <summary>
    /// The invariant culture keeps a fractional time as "1.5" on devices that would write "1,5".
    /// </summary>
    private static string Text(IFormattable number) => number.ToString(null, CultureInfo.InvariantCulture);
}
