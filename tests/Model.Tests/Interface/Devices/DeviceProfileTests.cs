/*
 * Checks the rules that match a device to a settings profile, first one at a time on a made-up
 * device and then with the profiles of the game content. Check wraps rule text in JSON, parses it
 * and tests it against a new context. The computer test goes the whole way: the first matching
 * profile is assembled, then the matching overrides are laid over it.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Tests.Interface;

public class DeviceProfileTests
{
    private static readonly RawDeviceInfo Device =
        new() { Platform = RuntimePlatform.Linux, GraphicsDeviceName = "Chip 640 Pro", SystemMemorySize = 3072 };

    private static RootDeviceProfilesDescription Profiles => TestContent.References.DeviceProfilesOld;

    /// <summary>
    /// An empty list holds. The memory rows test the boundary, as 3072 is at most 3072 but not
    /// less, and the names of comparisons are read in any case. The quality level rule fails
    /// because the context has no settings yet, and the number rule fails because no pattern came
    /// before it.
    /// </summary>
    [Theory]
    [InlineData("", true)]
    [InlineData("""{ "type": "ram", "comparison": "eless", "value": 3072 }""", true)]
    [InlineData("""{ "type": "ram", "comparison": "Less", "value": 3072 }""", false)]
    [InlineData("""{ "type": "runtime_platform", "comparison": "NotEqual", "platform": "linux" }""", false)]
    [InlineData("""{ "type": "battery_exist", "invert": true }""", true)]
    [InlineData("""{ "type": "first_play" }""", false)]
    [InlineData("""{ "type": "recommended_quality_level", "comparison": "EGreater", "value": "Low" }""", false)]
    [InlineData("""{ "type": "regexp_match", "comparison": "NotEqual", "pattern": ".+" }""", true)]
    [InlineData("""{ "type": "regexp_int", "string_source": "GpuName", "value": 1 }""", false)]
    public void ARuleTestsOneFact(string rules, bool holds) => Assert.Equal(holds, Check(rules));

    [Fact]
    public void APatternIsOnlyMetOrNot() =>
        Assert.Throws<ArgumentException>(() => Check("""{ "type": "regexp_match", "comparison": "Less", "pattern": ".+" }"""));

    /// <summary>
    /// The first rule leaves its captured group, 640, in the context for the second, so their order
    /// matters. 640 is above 600 but not above 640, and a pattern without a group leaves no number
    /// to compare.
    /// </summary>
    [Theory]
    [InlineData("Chip ([0-9]+)", 600, true)]
    [InlineData("Chip ([0-9]+)", 640, false)]
    [InlineData("Chip [0-9]+", 600, false)]
    public void ANumberIsTakenFromThePatternBefore(string pattern, int above, bool holds) => Assert.Equal(holds, Check($$"""
        { "type": "regexp_match", "string_source": "GpuName", "comparison": "Equal", "pattern": "{{pattern}}" },
        { "type": "regexp_int", "string_source": "GpuName", "comparison": "Greater", "value": {{above}} }
        """));

    [Theory]
    [InlineData(2048, "Card", BatteryStatus.Unknown, QualityType.Low, 30)]
    [InlineData(7800, "Card", BatteryStatus.Full, QualityType.High, 60)]
    [InlineData(32000, "Card", BatteryStatus.Unknown, QualityType.Ultra, 60)]
    [InlineData(32000, "Card", BatteryStatus.Charging, QualityType.High, 60)]
    [InlineData(32000, "llvmpipe (256 bits)", BatteryStatus.Unknown, QualityType.Low, 30)]
    public void AComputerGetsSettingsThatSuitIt(int memory, string gpu, BatteryStatus battery, QualityType quality, int fps)
    {
        var context = new RulesCheckContext(Device with { SystemMemorySize = memory, GraphicsDeviceName = gpu, BatteryStatus = battery });
        // The order of the rules decides, as only the first match counts; First throws if none
        // matches.
        var settings = Profiles.Profiles[Profiles.ProfileRules.First(rules => rules.Check(context)).ProfileName].AssembleDeviceSettings(
            Profiles.Profiles);
        // Set before the overrides are checked, because their rules may ask for the settings as
        // they were without overrides.
        context.SettingsWithoutOverrides = new DeviceSettingsDescription(settings);
        // Unlike profiles, all matching overrides apply, and a later one can overwrite an earlier
        // one.
        foreach (var rules in Profiles.OverrideRules.Where(rules => rules.Check(context)))
            Profiles.Overrides[rules.ProfileName].DeviceSettings.ApplyDeviceSettings(settings, overrides: true);
        Assert.Equal(
            (quality, QualityType.Ultra, fps), (settings.RecommendedQualityLevel, settings.MaxQualityLevel, settings.RecommendedFps));
    }

    /// <summary>
    /// Remarks must vanish from both the profiles and the rules, or Single would fail. Profiles a
    /// and b name each other as base, so the assembly has to stop by itself and still find the 45
    /// that b sets.
    /// </summary>
    [Fact]
    public void CommentsAreSkippedAndACircleOfBasesEnds()
    {
        var root = new RootDeviceProfilesDescription(JSONUtil.ReadJsonUnwrap("""
            {
              "profiles": { "a remark": "//", "a": { "base_profile_name": "b" },
                "b": { "base_profile_name": "a", "device_settings": { "recommended_fps": 45 } } },
              "profile_rules": [{ "//": "a remark" }, { "profile_name": "a" }], "overrides": {}, "override_rules": []
            }
            """), TestContent.References);
        Assert.Equal(45, root.Profiles[Assert.Single(root.ProfileRules).ProfileName].AssembleDeviceSettings(root.Profiles).RecommendedFps);
    }

    /// <summary>
    /// Builds a new context for each call, so no captured number carries over to another check.
    /// </summary>
    private static bool Check(string rules) =>
        new DeviceProfileMatchingRulesDescription(JSONUtil.ReadJsonUnwrap($$"""{ "rules": [{{rules}}] }"""), TestContent.References)
            .Check(new RulesCheckContext(Device));
}
