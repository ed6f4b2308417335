/*
 * Changes no character: each run returns false, and the first run of an instance also logs a
 * warning.
 */
using Murvel.Platform.Behaviors;
using Murvel.Shared.Diagnostics;

namespace Murvel.Client.Characters;

/// <summary>Retired: old trees still load, but it only fails.</summary>
public sealed class BrkCharacterSetCustomization : InstantAction
{
    /// <summary>
    /// The task reads none of the settings from here to hairColorValues; they give the values in
    /// old trees a place to load into.
    /// </summary>
    public SharedBrkCharacterModelVariable owner = new();
    public SharedBool remember = new();
    public SharedBool gender = new();
    public SharedBool hair = new();
    public SharedBool face = new();
    public SharedBool beard = new();
    public SharedBool skinColor = new();
    public SharedBool hairColor = new();
    public SharedIntList genderValues = new();
    public SharedIntList hairValues = new();
    public SharedIntList faceValues = new();
    public SharedIntList beardValues = new();
    public SharedIntList skinColorValues = new();
    public SharedIntList hairColorValues = new();

    /// <summary>
    /// Kept per instance, so a tree that repeats the task doesn't fill the log, while another
    /// instance warns once of its own.
    /// </summary>
    private bool _deprecationLogged;

    protected override bool Try()
    {
        if (!_deprecationLogged)
            GameLog.Warning("BrkCharacterSetCustomization is the part of deprecated bodyparts v1, v1 will not supported now");
        _deprecationLogged = true;
        return false;
    }
}
