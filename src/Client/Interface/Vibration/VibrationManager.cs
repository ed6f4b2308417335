/*
 * Decides whether an event may vibrate and leaves the playing to a subclass, which Create picks by
 * whether the settings hold a haptics plug-in. Init takes the design data of a game and Dispose
 * drops it. Vibrate passes an event on only between those two calls.
 */
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Interface;

namespace Murvel.Client.Interface;

/// <summary>Makes the device vibrate at events of the game, unless the design data or the player has switched that off.</summary>
public abstract class VibrationManager : IGamePart
{
    private const string DisabledPreference = "vibration_disabled";

    protected VibrationManager(GameManager manager) => Manager = manager;

    /// <summary>Null between two games.</summary>
    public VibrationSystemDescription? Description { get; private set; }

    /// <summary>
    /// Stored in the preferences as a number: 1 is disabled, and any other value counts as enabled.
    /// </summary>
    public bool IsVibrationDisabled
    {
        get => Manager.Stage.Preferences.GetInt(DisabledPreference) == 1;
        set => Manager.Stage.Preferences.Set(DisabledPreference, value ? 1 : 0);
    }

    protected GameManager Manager { get; }

    public static VibrationManager Create(GameManager manager) =>
        manager.Settings.Haptics is { } plugin ? new AndroidVibrationManager(manager, plugin) : new NoVibrationManager(manager);

    /// <summary>
    /// The game's References must be loaded by now, since they are read without a null check.
    /// </summary>
    public void Init(GameManager game) => Description = game.References!.VibrationSystem;

    public virtual void Dispose() => Description = null;

    public void SetVibrationSettings(bool isDisable) => IsVibrationDisabled = isDisable;

    public void Vibrate(string eventName)
    {
        // The pattern also fails on null, so a call before Init or after Dispose is ignored, and
        // OnVibrate gets a real description.
        if (Description is { IsFeatureEnabled: true } && IsSupported() && !IsVibrationDisabled)
            OnVibrate(Description, eventName);
    }

    public abstract bool IsSupported();

    public abstract void StopVibration();

    protected abstract void OnVibrate(VibrationSystemDescription description, string eventName);
}
