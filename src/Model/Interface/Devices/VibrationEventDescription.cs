/*
 * Holds what one vibration event plays on each platform: an asset name for Apple, and for Android
 * the id of an AndroidVibrationPatternDescription.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Interface;

/// <summary>The patterns that one event plays.</summary>
public sealed class VibrationEventDescription(RawNode node)
{
    public string Id { get; } = node.GetString("id");

    public string AppleHapticPatternAsset { get; } = node.GetString("apple_haptic_pattern_asset");

    public string AndroidHapticRefId { get; } = node.GetId<AndroidVibrationPatternDescription>("android_haptic_pattern_ref_id");
}
