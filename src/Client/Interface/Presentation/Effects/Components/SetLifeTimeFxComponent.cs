/*
 * Overwrites the Lifetime of the listed particle renderers at each spawn, with the effect's
 * LifeTime in both components of the vector, so that there is no spread between them.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Lets particles live exactly as long as the effect.</summary>
public sealed class SetLifeTimeFxComponent : FxComponent
{
    [Authored] private ParticleRenderer[] _particleSystems = [];

    public override void OnSpawn(GameManager? gameManager, FxObject fxObject)
    {
        base.OnSpawn(gameManager, fxObject);
        foreach (var particles in _particleSystems)
            particles.Lifetime = new Vector2(fxObject.LifeTime);
    }
}
