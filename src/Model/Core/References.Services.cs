/*
 * Declares the tables and single records for videos, cutscenes, pots, notifications, device
 * settings and the like. A property builds its value on the first read and keeps it in its backing
 * field, so later reads return the same object. The load finds the properties by reflection over
 * the public instance ones, reads them, and then empties the source tree. A property that isn't
 * public would be passed over and could then find nothing to build from.
 */
using Murvel.Model.Interface;
using Murvel.Model.Story;
using Murvel.Model.Support;

namespace Murvel.Model.Core;

public sealed partial class References
{
    public Descriptions<VideoDescription> Videos => field ??= CreateDescriptions<VideoDescription>("videos");

    public Descriptions<CutsceneObjectDescription> CutsceneObjects => field ??= CreateDescriptions<CutsceneObjectDescription>("cutscenes");

    public Descriptions<PotDescription> PotDescriptions => field ??= CreateDescriptions<PotDescription>("pot");

    public Descriptions<QuestionnaireDescription> Questionnaires => field ??= CreateDescriptions<QuestionnaireDescription>("questionnaire");

    public Descriptions<PushNotificationDescription> PushNotifications =>
        field ??= CreateTypedDescriptions<PushNotificationDescription>("push_notifications");

    /// <summary>
    /// GetShopV2Transactions adds this record's TransactionId to its products, so an empty id here
    /// makes that method throw.
    /// </summary>
    public PreregisterDescription Preregister => field ??= Record<PreregisterDescription>("preregister");

    public MultiplayerDescription Multiplayer => field ??= Record<MultiplayerDescription>("multiplayer");

    public RussiaDetectorDescription RussiaDetector => field ??= Record<RussiaDetectorDescription>("russia_detector");

    public QualitySettingsDescription QualitySettings => field ??= Record<QualitySettingsDescription>("quality_settings");

    /// <summary>
    /// Has the same record type as DeviceProfilesOld; only the table key tells the two apart.
    /// </summary>
    public RootDeviceProfilesDescription DeviceProfiles => field ??= Record<RootDeviceProfilesDescription>("device_profiles");

    /// <summary>The profiles by memory size, with which the client selects.</summary>
    public RootDeviceProfilesDescription DeviceProfilesOld => field ??= Record<RootDeviceProfilesDescription>("device_profiles_ram");

    public VibrationSystemDescription VibrationSystem => field ??= Record<VibrationSystemDescription>("vibration_system");

    public Descriptions<AndroidVibrationPatternDescription> AndroidVibrationPatterns =>
        field ??= CreateDescriptions<AndroidVibrationPatternDescription>("android_vibration_patterns");
}
