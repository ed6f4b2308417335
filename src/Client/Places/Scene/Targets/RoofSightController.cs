using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Places;

/// <summary>
/// Opens the buildings, rocks and cliffs in front of the player and of whoever the player fights, as leaves open.
/// What the player works on stays whole, also while a fight interrupts the work.
/// </summary>
public sealed class RoofSightController(BattleController battle) : IBattlePart
{
    /// <summary>Metres. What is lower hides nobody.</summary>
    private const float LeastHeight = 1.3f;

    /// <summary>Metres along the sight within which something can stand in the way, and between two looks.</summary>
    private const float Reach = 9;
    private const float Step = 0.75f;

    /// <summary>Of the opening, compared with that in leaves. In a fight it is as wide as theirs, so that marked ground is seen.</summary>
    private const float CalmWidth = 0.6f;

    /// <summary>Seconds.</summary>
    private const double Interval = 0.15;

    private static readonly PropertyId SeeThrough = "_SeeThrough";

    private readonly List<MeshRenderer> _open = [];
    private double _next;
    private Renderer[] _work = [];

    public void OnFrame()
    {
        var now = battle.Stage.Time.Now;
        if (now < _next)
            return;
        _next = now + Interval;
        Close();
        if (battle.BattleUiController.Container.ConversationController.IsActive)
            return;
        var targets = battle.PlayerController.TargetDetection;
        if (targets.UseTarget is LocationResourceController resource)
            _work = resource.Container.ResourceRenderers;
        OpenBefore(battle.PlayerCharacter.Transform.Position);
        if (targets.EnemyTarget is { Model.States.Agro.Activated: true } enemy)
            OpenBefore(enemy.Transform.Position);
    }

    public void Dispose() => Close();

    private void OpenBefore(Vector3 person)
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
                renderer.OwnOverrides().Set(SeeThrough, battle.Player.IsCombatState() ? 1 : CalmWidth);
                _open.Add(renderer);
            }
        }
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

    private void Close()
    {
        foreach (var renderer in _open)
        {
            if (renderer.Alive())
                renderer.RemoveOverride(SeeThrough);
        }

        _open.Clear();
    }
}
