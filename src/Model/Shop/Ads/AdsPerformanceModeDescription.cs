/*
 * Holds the limits below which a device counts as weak, and the socials they are listed for.
 */
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>Which devices are too weak for ads.</summary>
public sealed class AdsPerformanceModeDescription(RawNode node)
{
    public bool IsEnabled { get; } = node.GetBool("enabled");

    /// <summary>Megabytes.</summary>
    public int MemorySize { get; } = node.GetInt("memory_size");

    /// <summary>The major version of the operating system.</summary>
    public int MinOsVersion { get; } = node.GetInt("min_os_version");

    /// <summary>
    /// Duplicate names collapse into one entry.
    /// </summary>
    public IReadOnlySet<TypeSocial> ActiveSocials { get; } = node.GetStringList("active_socials").Select(ParseSocial).ToHashSet();

    /// <summary>
    /// One shortfall is enough, and a value equal to its minimum passes: with minimums 8 and 2048,
    /// 2048 megabytes on version 8 is not weak, 2047 is. IsEnabled is left to the caller.
    /// </summary>
    public bool IsWeak(int osVersion, int memoryMegabytes) => osVersion < MinOsVersion || memoryMegabytes < MemorySize;

    /// <summary>
    /// Case is ignored; an unknown name throws and so stops construction.
    /// </summary>
    private static TypeSocial ParseSocial(string name) => Enum.TryParse<TypeSocial>(name, ignoreCase: true, out var social)
        ? social
        : throw new ArgumentException($"incorrect social in ads performance description:{name}");
}
