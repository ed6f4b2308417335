using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>Fades the trees, walls, signs, sleepers and bystanders that hide those who talk from their camera, with all that glows on them. Shadows stay.</summary>
public sealed class ClearView(Camera camera)
{
    /// <summary>Whole things a second.</summary>
    private const float Speed = 3;

    /// <summary>Metres. What is nearer to somebody stands beside them, and not before them.</summary>
    private const float Beside = 0.3f;
    private const float Around = 2;
    private const float Shoulders = 0.45f;
    private const float Hat = 0.3f;

    /// <summary>Whoever is nearer to the camera than that fills a corner of the picture.</summary>
    private const float Corner = 4.5f;

    /// <summary>Whoever is nearer to somebody who talks stands in their legs.</summary>
    private const float Apart = 0.7f;

    /// <summary>Metres to the side and up from somebody's feet: what of them has to be seen, and of the place around them.</summary>
    private static readonly (Vector2 Place, float Gap)[] Sights =
    [
        (new(0, 1.6f), Beside), (new(0, 1.1f), Beside), (new(0, 0.5f), Beside), (new(0.3f, 1.4f), Beside), (new(-0.3f, 1.4f), Beside),
        (new(0.25f, 0.15f), Beside), (new(-0.25f, 0.15f), Beside),
        .. from side in Enumerable.Range(-5, 11) from height in new[] { 0.8f, 1.3f, 1.8f, 2.6f } select (new Vector2(0.4f * side, height), Around),
    ];

    /// <summary>What they fade to: 0 is whole, 1 is gone.</summary>
    private readonly Dictionary<Renderer, float> _fading = [];

    /// <summary>What can't fade, with the shadow that it usually has.</summary>
    private readonly Dictionary<Renderer, ShadowMode> _hidden = [];
    private readonly List<SpriteRenderer> _signs = [];
    private readonly List<GameCharacterController> _bystanders = [];

    /// <summary>Those that have fake shadows only while they are faded. Roofs have them for good.</summary>
    private readonly HashSet<Renderer> _shadowed = [];

    /// <param name="eye">Where the camera will be.</param>
    /// <param name="talkers">Those who have to be seen.</param>
    public void Open(Vector3 eye, IReadOnlyList<CharacterModel> talkers)
    {
        Close();
        var sights = new List<(Ray Ray, float Length)>();
        foreach (var feet in talkers.Select(static each => each.Position))
        {
            var aside = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, feet - eye));
            foreach (var (place, gap) in Sights)
            {
                var way = feet + aside * place.X + Vector3.UnitY * place.Y - eye;
                sights.Add((new Ray(eye, Vector3.Normalize(way)), way.Length() - gap));
            }
        }

        var seen = camera.Stage.Rendering.Renderers.Where(IsSeen).ToList();
        foreach (var thing in seen.Where(part => CanFade(part) && sights.Exists(sight => Hides(part, sight.Ray, sight.Length)))
            .Select(static part => ThingOf(part.Owner)).Distinct().ToList())
        {
            foreach (var part in thing.Down<Renderer>().Where(part => IsSeen(part) && part.Owner.Up<GameCharacterController>() is null))
            {
                if (!IsSolid(part))
                    Hide(part);
                else if (_fading.ContainsKey(part) || Dissolve.Of(part) == 0)
                    _fading[part] = 1;
            }
        }

        _bystanders.AddRange(seen.Select(static part => part.Owner.Up<GameCharacterController>()).OfType<GameCharacterController>().Distinct()
            .Where(each => !each.Model.IsDead && !talkers.Contains(each.Model)
                && (IsInTheWay(each.Model.Position) || sights.Exists(sight => Hides(each.Model, sight.Ray, sight.Length)))));
        _bystanders.ForEach(static each => each.UpdateVisibility(false));
        _signs.AddRange(seen.OfType<SpriteRenderer>().Where(static sign => sign.Owner.Up<HintIconsController>() is not null));
        _signs.ForEach(static sign => sign.Enabled = false);

        bool IsInTheWay(Vector3 place) => place.IsInRangeXZ(eye, Corner) || talkers.Any(one => place.IsInRangeXZ(one.Position, Apart));
    }

    public void Close()
    {
        foreach (var part in _fading.Keys.ToList())
            _fading[part] = 0;
        foreach (var (part, usual) in _hidden)
            part.Shadows = usual;
        _hidden.Clear();
        foreach (var sign in _signs.Where(static sign => sign.Alive()))
            sign.Enabled = true;
        _signs.Clear();
        foreach (var bystander in _bystanders.Where(static each => each.Alive()))
            bystander.UpdateVisibility(!bystander.Model.States.MobStealth.Activated);
        _bystanders.Clear();
    }

    /// <param name="passed">Seconds.</param>
    public void Advance(float passed)
    {
        foreach (var (part, target) in _fading.ToList())
        {
            var value = part.Alive() ? Dissolve.Of(part) : target;
            if (value == target)
            {
                if (target == 0)
                    _fading.Remove(part);
                continue;
            }

            value = target > value ? Math.Min(value + Speed * passed, target) : Math.Max(value - Speed * passed, target);
            Dissolve.Set([part], value);
            if (value == 0 && _shadowed.Remove(part))
                part.RemoveOverride(ShaderProperties.BRK_FAKE_SHADOWS);
            else if (value > 0 && !part.OwnOverrides().HasKeyword(ShaderProperties.BRK_FAKE_SHADOWS) && _shadowed.Add(part))
                part.OwnOverrides().Set(ShaderProperties.BRK_FAKE_SHADOWS, 1);
        }
    }

    /// <summary>Until the talk is over.</summary>
    private void Hide(Renderer part)
    {
        if (_hidden.TryAdd(part, part.Shadows))
            part.Shadows = ShadowMode.Hidden;
    }

    private bool IsSeen(Renderer part) => (1 << part.Owner.Layer & camera.Mask) != 0;

    private static bool CanFade(Renderer part) => IsSolid(part) && part.Owner.Up<GameCharacterController>() is null;

    /// <summary>Gates of light, sparks and the like don't dissolve.</summary>
    private static bool IsSolid(Renderer part) =>
        part is MeshRenderer { Mesh: not null } or SkinnedRenderer { Mesh: not null }
        && part.Material is { } material && Shaders.FamilyOf(material.Shader) is "lit";

    /// <summary>All of what a part belongs to.</summary>
    private static SceneObject ThingOf(SceneObject part)
    {
        for (var at = part; at is not null; at = at.Parent)
        {
            if (at.Get<LocationDecorController>() is not null || at.Get<BuildingController>() is not null || at.Get<IUseTargetController>() is not null)
                return at;
        }

        return part;
    }

    private static bool Hides(CharacterModel bystander, Ray sight, float length) =>
        Hides(bystander.Position, Math.Max(bystander.Radius, Shoulders), bystander.Position.Y + bystander.Height + Hat, sight, length);

    /// <summary>As a pillar, since nobody stands quite still.</summary>
    private static bool Hides(Vector3 place, float radius, float top, Ray sight, float length)
    {
        var flat = sight.Direction.xz();
        var nearest = Vector2.Dot((place - sight.Origin).xz(), flat) / flat.LengthSquared();
        var point = sight.Origin + sight.Direction * nearest;
        return nearest > 0 && nearest < length && point.IsInRangeXZ(place, radius) && point.Y < top;
    }

    /// <summary>Whoever sleeps beside those who talk is no character, and has bones all the same.</summary>
    private static bool Hides(Renderer part, Ray sight, float length) =>
        part.Bounds.Meets(sight) && (part is MeshRenderer { Mesh: { } mesh }
            ? Hides(mesh, part.Transform.World.Inverse(), sight, length)
            : Hides(part.Bounds.Center, Shoulders, part.Bounds.Max.Y, sight, length));

    private static bool Hides(Mesh mesh, Matrix toPart, Ray sight, float length)
    {
        var (from, way) = (toPart.Point(sight.Origin), toPart.Direction(sight.Direction * length));
        var (vertices, indices) = (mesh.Vertices, mesh.Indices);
        for (var i = 0; i + 2 < indices.Length; i += 3)
        {
            if (Meets(from, way, vertices[indices[i]].Position, vertices[indices[i + 1]].Position, vertices[indices[i + 2]].Position))
                return true;
        }

        return false;
    }

    /// <summary>Whether the way goes through the triangle, from whichever side.</summary>
    private static bool Meets(Vector3 from, Vector3 way, Vector3 a, Vector3 b, Vector3 c)
    {
        var (toB, toC) = (b - a, c - a);
        var across = Vector3.Cross(way, toC);
        var size = Vector3.Dot(toB, across);
        if (MathF.Abs(size) < 1e-9f)
            return false;
        var toFrom = from - a;
        var u = Vector3.Dot(toFrom, across) / size;
        var side = Vector3.Cross(toFrom, toB);
        var v = Vector3.Dot(way, side) / size;
        return u >= 0 && v >= 0 && u + v <= 1 && Vector3.Dot(toC, side) / size is >= 0 and <= 1;
    }
}
