using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Places;

/// <summary>
/// Opens the buildings, rocks and cliffs in front of the player and of whoever the player fights or looks for, as leaves open.
/// What the player works on stays whole, also while a fight interrupts the work.
/// </summary>
public sealed class RoofSightController(BattleController battle, EnemySightController people) : IBattlePart
{
    /// <summary>Metres. What is lower hides nobody.</summary>
    private const float LeastHeight = 1.3f;

    /// <summary>Metres along the sight within which something can stand in the way, and between two looks.</summary>
    private const float Reach = 9;
    private const float Step = 0.75f;

    /// <summary>Of the opening, compared with that in leaves. In a fight it is as wide as theirs, so that marked ground is seen.</summary>
    private const float CalmWidth = 0.6f;

    /// <summary>Seconds between two looks, and in which something opens or closes.</summary>
    private const double Interval = 0.15;
    private const float OpeningTime = 0.3f;

    private static readonly PropertyId SeeThrough = "_SeeThrough";

    private readonly HashSet<MeshRenderer> _inTheWay = [];

    /// <summary>With the width of each opening.</summary>
    private readonly List<(MeshRenderer Renderer, float Width)> _open = [];
    private double _next;
    private Renderer[] _work = [];

    public void OnFrame()
    {
        var now = battle.Stage.Time.Now;
        if (now >= _next)
        {
            _next = now + Interval;
            Look();
        }

        Advance();
    }

    public void Dispose()
    {
        _inTheWay.Clear();
        _open.ForEach(static each => Close(each.Renderer));
        _open.Clear();
    }

    private void Look()
    {
        _inTheWay.Clear();
        if (battle.BattleUiController.Container.ConversationController.IsActive)
            return;
        if (battle.PlayerController.TargetDetection.UseTarget is LocationResourceController resource)
            _work = resource.Container.ResourceRenderers;
        FindBefore(battle.PlayerCharacter.Transform.Position);
        if (people.Watched is { } person && person.Alive())
            FindBefore(person.Position);
    }

    private void Advance()
    {
        var widest = battle.Player.IsCombatState() ? 1 : CalmWidth;
        var step = battle.Stage.Time.Delta / OpeningTime;
        for (var i = _open.Count - 1; i >= 0; i--)
        {
            var (renderer, width) = _open[i];
            width = Math.Clamp(_inTheWay.Contains(renderer) ? widest : 0, width - step, width + step);
            _open[i] = (renderer, width);
            if (width > 0 && renderer.Alive())
            {
                renderer.OwnOverrides().Set(SeeThrough, width);
                continue;
            }

            Close(renderer);
            _open.RemoveAt(i);
        }
    }

    private void FindBefore(Vector3 person)
    {
        var from = person + Vector3.UnitY;
        var way = Vector3.Normalize(battle.CameraSystemController.CameraTransform.Position - from);
        var sight = Bounds.Of([from, from + way * Reach]);
        var renderers = battle.Stage.Rendering.Renderers;
        for (var i = 0; i < renderers.Count; i++)
        {
            if (renderers[i] is MeshRenderer { IsVisible: true, Material: { Shader: "lit", Blending: Blending.Opaque } material } renderer
                && renderer.Bounds is var box && box.Overlaps(sight) && !material.HasKeyword(SeeThrough) && Hides(box, from, way)
                && Array.IndexOf(_work, renderer) < 0)
            {
                _inTheWay.Add(renderer);
                if (!IsOpen(renderer))
                    _open.Add((renderer, 0));
            }
        }
    }

    private bool IsOpen(MeshRenderer renderer)
    {
        foreach (var each in _open)
        {
            if (each.Renderer == renderer)
                return true;
        }

        return false;
    }

    private static bool Hides(Bounds box, Vector3 from, Vector3 way)
    {
        if (box.Size.Y < LeastHeight)
            return false;
        for (var along = Step; along < Reach; along += Step)
        {
            if (box.Contains(from + way * along))
                return true;
        }

        return false;
    }

    private static void Close(MeshRenderer renderer)
    {
        if (renderer.Alive())
            renderer.RemoveOverride(SeeThrough);
    }
}
