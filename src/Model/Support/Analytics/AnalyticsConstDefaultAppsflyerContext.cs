/*
 * Gathers shared event fields in one dictionary, which SetAdditionalOptionalValuesTo adds to an
 * event's data. Each of the three update methods writes its own keys, so they can run in any order
 * and again; a repeat overwrites the earlier values, and a group not yet updated has no keys.
 */
using Murvel.Model.Core;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Support;

/// <summary>The fields of every event that are set a few times in a run: the device, the build and the launch.</summary>
public sealed class AnalyticsConstDefaultAppsflyerContext
{
    private readonly Dictionary<string, string?> _fields = [];

    /// <param name="systemMemorySize">In megabytes.</param>
    public void UpdateAppStartFields(
        int systemMemorySize, string storeId, int screenWidth, int screenHeight, float dpi, int buildNumber, string deviceId, string deviceModel)
    {
        _fields["sys_memory"] = systemMemorySize.ToStringLookup();
        _fields["store_id"] = storeId;
        // The longer side alone, so turning the device changes nothing: 1080 by 2400 and 2400 by
        // 1080 both give 2400.
        _fields["resolution"] = Math.Max(screenWidth, screenHeight).ToStringLookup();
        _fields["ppi"] = dpi.ToStringLookup(AnalyticsContextExtension.Decimals);
        _fields["build_number"] = buildNumber.ToStringLookup();
        _fields["device_id"] = deviceId;
        _fields["device_model"] = deviceModel;
    }

    public void UpdateUserPersonalConfigFields(int status)
    {
        // Only a status above 0 raises the flag, while user_mod keeps the number itself.
        _fields["mod_a"] = (status > 0).ToFlag();
        _fields["user_mod"] = status.ToStringLookup();
    }

    public void UpdatePlayerFields(World world)
    {
        // Values are taken at the moment of the call; a later change in the world shows only after
        // another call.
        _fields["reg_dt"] = world.Player.FirstLaunchTs.ToStringLookup(AnalyticsContextExtension.Decimals);
        _fields["session_id"] = world.Player.LaunchesCount.ToStringLookup();
        _fields["ab_tests"] = world.AbTests.AnalyticsAbTests;
        _fields["ab_variations"] = world.AbTests.AnalyticsAbVariations;
    }

    public void SetAdditionalOptionalValuesTo(Dictionary<string, string> data) => data.AddFieldsOptional(_fields);
}
