/*
 * Keeps these names as constants so that callers share one spelling; each has to match the name of
 * an animation view, which the compiler can't check.
 */
namespace Murvel.Client.Characters;

/// <summary>The animation views that code plays by name.</summary>
public static class AnimationViewIds
{
    public const string WagonCabFear = "wagon_cab_fear";
    public const string PickupCharacterLaying = "pickup_character_laying";
    public const string PickupCharacterHanging = "pickup_character_hanging";
    public const string PickupCharacterStopHanging = "pickup_character_stop_hanging";
    public const string UseBinoculars = "activity_use_binocular_show";
    public const string HideBinoculars = "activity_use_binocular_hide";
}
