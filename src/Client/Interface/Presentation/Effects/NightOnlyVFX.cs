/*
 * Starts a routine when the object is enabled that compares the game hour with the night once a
 * second and plays or stops the particles. If the player's clock or the particles are missing at
 * that moment, nothing runs until the object is enabled again.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;

namespace Murvel.Client.Interface;

/// <summary>Plays the particles of its object only at night: fireflies.</summary>
public sealed class NightOnlyVFX : Component
{
    private static readonly Wait OneSecond = Wait.Seconds(1);

    /// <summary>
    /// The night runs across midnight, hence "or": 23 and 3.5 are night, while exactly 22 and
    /// exactly 4 are day.
    /// </summary>
    public static bool IsNight(float hour) => hour is > 22 or < 4;

    protected override void OnEnable()
    {
        if (GameManager.Instance?.Player?.DayNightTime is { } time && Get<ParticleRenderer>() is { } particles)
            Run(Follow(time, particles));
    }

    protected override void OnDisable() => StopAll();

    private static IEnumerator Follow(DayNightTimeModel time, ParticleRenderer particles)
    {
        while (true)
        {
            if (IsNight(time.CurrentTime))
                particles.Play();
            else
                particles.Stop();
            yield return OneSecond;
        }
    }
}
