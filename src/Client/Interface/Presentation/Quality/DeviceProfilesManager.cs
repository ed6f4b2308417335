/*
 * Turns the rules of the design data into one CurrentDeviceProfile. Init picks a base profile with
 * FindDeviceProfile, assembles its settings, lets ApplyOverrides change them and only then freezes
 * the result in a DeviceSettings. One RulesCheckContext goes through both rounds of rules and is
 * filled in between, so the order of the steps decides what a rule can see.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Platform.Stages;

namespace Murvel.Client.Interface;

/// <summary>Chooses the device's profile by the rules of the design data, once at each start.</summary>
/// <param name="device">None: this computer.</param>
public sealed class DeviceProfilesManager(Stage stage, RawDeviceInfo? device = null)
{
    private const string LogTag = "[DeviceProfilesManager]";
    private const string FirstPlayPrefs = "device_profile_manager__first_play";

    /// <summary>Found out at the first use: the graphics card isn't known before the window is open.</summary>
    public RawDeviceInfo DeviceInfo => field ??= device ?? ThisDevice.Describe(stage);

    /// <summary>The profiles go by the size of the memory.</summary>
    public bool OldConfigActive { get; private set; }

    /// <summary>Null before <see cref="Init"/>.</summary>
    public DeviceProfile? CurrentDeviceProfile { get; private set; }

    public void Init(References references)
    {
        var description = references.DeviceProfilesOld;
        OldConfigActive = true;
        stage.Log.Info($"{LogTag} {DeviceInfo.ToString(oneLine: false)}");
        // Profile rules are checked with only the device info in here; SettingsWithoutOverrides
        // and FirstPlay are set later, for the override rules.
        var context = new RulesCheckContext(DeviceInfo);
        var profile = FindDeviceProfile(description, context);
        var settings = profile.AssembleDeviceSettings(description.Profiles);
        // Has to be a description of its own, taken before ApplyOverrides changes settings, so
        // that override rules are judged by what the profile alone gave.
        context.SettingsWithoutOverrides = new DeviceSettingsDescription(settings);
        // A missing preference counts as 1, a first play. It must be read before the next line
        // stores 0, which makes later starts read false.
        context.FirstPlay = stage.Preferences.GetInt(FirstPlayPrefs, 1) != 0;
        stage.Preferences.Set(FirstPlayPrefs, 0);
        ApplyOverrides(description, settings, context);
        // The DeviceSettings constructor throws if the maximum level, recommended level or frame
        // rate is still open, so profile and overrides together must fill all three.
        CurrentDeviceProfile = new DeviceProfile(profile, new DeviceSettings(settings));
    }

    private DeviceProfileDescription FindDeviceProfile(RootDeviceProfilesDescription description, RulesCheckContext context)
    {
        const string fallback = RootDeviceProfilesDescription.GenericFallbackProfileName;
        // The first matching rule wins, so the order in the data matters.
        var name = description.ProfileRules.FirstOrDefault(rules => rules.Check(context))?.ProfileName;
        if (name is null)
            stage.Log.Warning($"{LogTag} No matched device profile rules");
        if (!description.Profiles.TryGetValue(name ?? fallback, out var profile))
        {
            stage.Log.Warning($"{LogTag} No device profile with name `{name}`");
            // Reached when the name isn't among the profiles. The fallback itself must be there,
            // or the start fails here.
            profile = description.Profiles[fallback];
        }
        stage.Log.Info($"{LogTag} device profile `{profile.ProfileName}`");
        if (profile.Fallback)
            stage.Log.Error($"{LogTag} {new UnknownDeviceException("Fallback device profile has been used")}");
        return profile;
    }

    private void ApplyOverrides(RootDeviceProfilesDescription description, DeviceSettingsDescription settings, RulesCheckContext context)
    {
        // Rules with the same name are alternatives: after the first match the others are skipped.
        // Overrides with different names add up in the order of the rules, a later one working on
        // what the earlier ones left.
        var taken = new HashSet<string>();
        foreach (var rules in description.OverrideRules)
        {
            if (taken.Contains(rules.ProfileName) || !rules.Check(context))
                continue;
            // Marked before the lookup, so a name without an override is warned about once, not
            // for each matching rule.
            taken.Add(rules.ProfileName);
            if (description.Overrides.TryGetValue(rules.ProfileName, out var found))
            {
                found.DeviceSettings.ApplyDeviceSettings(settings, overrides: true);
                stage.Log.Info($"{LogTag} override `{rules.ProfileName}`");
            }
            else
            {
                stage.Log.Warning($"{LogTag} No override with name `{rules.ProfileName}`");
            }
        }
    }
}
