using Murvel.Model.Core;
using Murvel.Shared.Serialization;
using Version = Murvel.Shared.Versions.Version;

namespace Murvel.Model.Shop;

/// <summary>A gift that every player gets once, on first starting a build within a range of versions.</summary>
public sealed class VersionGiftDescription : Description
{
    public VersionGiftDescription(string id, RawNode node) : base(id)
    {
        ContentVersion = node.GetInt("content_version");
        SingleTryOnLaunch = node.GetBool("single_try_on_launch");
        MaxFirstLaunchVersion = new(node.GetString("max_first_launch_version", "99.99.0"));
        StartGiftVersion = new(node.GetString("start_gift_version"));
        EndGiftVersion = new(node.GetString("end_gift_version"));
        GiftVariants = node.GetNode("gift_variants").ToDescriptions((key, variant) => new VersionGiftVariantDescription(key, variant));
        DefaultGiftVariant = GiftVariants.GetOptional(node, "default_gift_variant_id");
    }

    public int ContentVersion { get; }

    /// <summary>A player whom no variant fits at the first try never gets it.</summary>
    public bool SingleTryOnLaunch { get; }

    /// <summary>Those who began on a later version get nothing.</summary>
    public Version MaxFirstLaunchVersion { get; }

    public Version StartGiftVersion { get; }

    /// <summary>The first that no longer grants it.</summary>
    public Version EndGiftVersion { get; }

    public Descriptions<VersionGiftVariantDescription> GiftVariants { get; }
    public VersionGiftVariantDescription? DefaultGiftVariant { get; }

    public VersionGiftVariantDescription? ChooseVariant(int bpLevel) =>
        GiftVariants.Values.FirstOrDefault(variant =>
            !variant.CheckBpLevels || (variant.BpLevelMin <= bpLevel && bpLevel <= variant.BpLevelMax)) ?? DefaultGiftVariant;
}
