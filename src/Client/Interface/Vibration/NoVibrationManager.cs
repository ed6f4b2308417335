/*
 * Does nothing: since IsSupported is false, the base class's Vibrate never reaches OnVibrate, and
 * the empty methods only complete the class.
 */
using Murvel.Client.Core;
using Murvel.Model.Interface;

namespace Murvel.Client.Interface;

/// <summary>For devices that can't vibrate, as a desktop.</summary>
public sealed class NoVibrationManager(GameManager manager) : VibrationManager(manager)
{
    public override bool IsSupported() => false;

    public override void StopVibration()
    {
    }

    protected override void OnVibrate(VibrationSystemDescription description, string eventName)
    {
    }
}
