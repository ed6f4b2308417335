namespace Murvel.Client.Core;

/// <summary>What the last local save contained, as its upload has to say.</summary>
public sealed class SaveState
{
    /// <summary>The save buffer holds an archive that can be uploaded.</summary>
    public bool BufferSerializedStatus { get; set; }

    /// <summary>The save is also on this device.</summary>
    public bool IsOnDisk { get; set; }

    public string ProgressId { get; set; } = string.Empty;

    /// <summary>Seconds of play.</summary>
    public long Revision { get; set; }

    /// <summary>Seconds since the Unix epoch.</summary>
    public double Ts { get; set; }

    public int DataVersion { get; set; }

    public int SaveIndex { get; set; }

    /// <summary>The demands that it answers.</summary>
    public List<string> SavedSaveSetups { get; } = [];
}
