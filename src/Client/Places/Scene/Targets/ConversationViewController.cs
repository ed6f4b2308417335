using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Places;

/// <summary>Hides posts, crates and benches that stand between the camera and those who talk. Their shadows stay.</summary>
public sealed class ConversationViewController(BattleController battle) : IBattlePart
{
    /// <summary>Metres. Flowers don't hide anybody, and without a house there would be a hole in the picture.</summary>
    private const float LeastHeight = 0.6f;
    private const float MostBreadth = 9;

    /// <summary>
    /// Of the way to those who talk. What is nearer to the camera fills the picture; beyond that only what covers them is hidden.
    /// </summary>
    private const float Foreground = 0.68f;

    /// <summary>Metres between them and what covers them.</summary>
    private const float LeastGap = 0.7f;

    /// <summary>Seconds between two looks.</summary>
    private const double Interval = 0.1;

    private readonly List<(MeshRenderer Renderer, ShadowMode Shadows)> _hidden = [];
    private double _next;

    public void OnFrame()
    {
        if (!battle.BattleUiController.Container.ConversationController.IsActive)
        {
            Show();
            return;
        }

        var now = battle.Stage.Time.Now;
        if (now < _next)
            return;
        _next = now + Interval;
        Show();
        var (system, camera) = (battle.CameraSystemController, battle.CameraSystemController.LocationCamera);
        var (eye, ahead, view) = (camera.Transform.Position, camera.Transform.Forward, camera.Frustum);
        var (way, distance) = (system.FollowPosition - eye, Vector3.Dot(system.FollowPosition - eye, ahead));
        var renderers = battle.Stage.Rendering.Renderers;
        for (var i = 0; i < renderers.Count; i++)
        {
            if (renderers[i] is MeshRenderer { IsVisible: true, Shadows: not ShadowMode.Only } renderer && renderer.Bounds is var box
                && box.Size.Y > LeastHeight && Math.Max(box.Size.X, box.Size.Z) < MostBreadth
                && Vector3.Dot(box.Center - eye, ahead) is var depth && depth < distance - LeastGap
                && (depth < Foreground * distance || box.Contains(eye + way * (depth / distance))) && view.Touches(box))
            {
                _hidden.Add((renderer, renderer.Shadows));
                renderer.Shadows = ShadowMode.Only;
            }
        }
    }

    public void Dispose() => Show();

    private void Show()
    {
        foreach (var (renderer, shadows) in _hidden)
        {
            if (renderer.Alive())
                renderer.Shadows = shadows;
        }

        _hidden.Clear();
    }
}
