/*
 * Takes its values once, when it is constructed, so later changes don't show.
 * `BenchmarkMetaRecordCsvSerializer` finds the public properties by reflection: adding one adds a
 * line to the output, and renaming one changes its key.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Support;

/// <summary>On which computer and with which build the benchmark ran.</summary>
public sealed class BenchmarkMetaRecord(GameManager manager, int referenceBuildNumber)
{
    public string DeviceModel { get; } = ThisDevice.Describe(manager.Stage).DeviceModel;

    public string GraphicsDeviceName { get; } = manager.Stage.Rendering.Card?.Name ?? "";

    /// <summary>
    /// Without a graphics card both the name and the type are empty.
    /// </summary>
    public string GraphicsDeviceType { get; } = manager.Stage.Rendering.Card is null ? "" : "OpenGL";

    /// <summary>Megabytes.</summary>
    public int SystemMemorySize { get; } = ThisDevice.Describe(manager.Stage).SystemMemorySize;

    public int BuildNumber { get; } = manager.Settings.BuildNumber;

    public int ReferenceBuildNumber { get; } = referenceBuildNumber;

    public string BuildVersion { get; } = manager.Settings.BuildVersion;

    /// <summary>
    /// The local time at which this record is made.
    /// </summary>
    public string StartTime { get; } = DateTime.Now.ToStringTech();
}
