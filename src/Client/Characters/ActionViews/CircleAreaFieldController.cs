using System.Collections;
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Meshes;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>Marks the area of an attack or a blast on the ground. It fills from the middle until the blow lands, and then fades.</summary>
public sealed class CircleAreaFieldController : PoolItemController
{
    public const string Address = "@AreaField";
    public const string SpiritCaveAddress = "@SpiritCaveAreaField";

    private const float FadeSeconds = 0.2f;

    /// <summary>Show the whole area at once.</summary>
    [Authored] private MeshRenderer _area;
    [Authored] private MeshRenderer _rim;

    /// <summary>Grows.</summary>
    [Authored] private MeshRenderer _fill;

    private (Material Material, Color Color)[]? _looks;

    /// <param name="selfDestructible">It goes back to the cache by itself when it has faded.</param>
    /// <param name="rotation">Euler angles in degrees.</param>
    /// <param name="duration">Seconds until it is full.</param>
    /// <param name="angle">The sector's width in degrees; 360 for a circle.</param>
    public void Init(
        GameManager manager, bool selfDestructible, Vector3 position, Vector3 rotation, float duration, float radius, float angle)
    {
        InnerInit(manager);
        _looks ??= Array.ConvertAll([_area, _rim, _fill], static part => (part.OwnMaterial(), part.OwnMaterial().Color));
        _area.Mesh = _fill.Mesh = Stage.Assets.Load<Mesh>($"mesh/area_sector({(int)angle}, outer=1.01)");
        _rim.Mesh = Stage.Assets.Load<Mesh>($"mesh/area_sector({(int)angle}, 0.96, outer=1.01)");
        (Transform.Position, Transform.LocalScale) = (position, new Vector3(radius, 1, radius));
        SetRotation(rotation);
        SetOpacity(1);
        Run(Play(duration, selfDestructible));
    }

    public void SetRotation(Vector3 rotation) => Transform.LocalEuler = rotation;

    public override void Prepare() => StopAll();

    private IEnumerator Play(float duration, bool selfDestructible)
    {
        // The blow waits while the game does.
        for (var age = 0f; age < duration; age += Manager is { Engine.IsPaused: true } ? 0 : Stage.Time.Delta)
        {
            _fill.Transform.LocalScale = new Vector3(Math.Max(age / duration, 0.01f));
            yield return null;
        }
        _fill.Transform.LocalScale = Vector3.One;
        for (var time = 0f; time < FadeSeconds; time += Stage.Time.Delta)
        {
            SetOpacity(1 - time / FadeSeconds);
            yield return null;
        }
        SetOpacity(0);
        if (selfDestructible)
            Dispose();
    }

    private void SetOpacity(float share)
    {
        foreach (var (material, color) in _looks ?? [])
            material.Color = color with { A = color.A * share };
    }
}
