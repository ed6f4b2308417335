/*
 * Switches one authored smoke object on and off, and leaves its first state as it was authored.
 */
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Lets a clip light a pipe.</summary>
public sealed class SmokeActivate : Component
{
    [Authored] private SceneObject _smoke;

    public void Smoking() => _smoke.SetActive(true);

    public void StopSmoking() => _smoke.SetActive(false);
}
