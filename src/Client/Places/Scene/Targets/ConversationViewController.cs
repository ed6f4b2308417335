using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Model.Characters;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>
/// Hides posts, crates, benches and creatures that stand between the camera and those who talk.
/// </summary>
public sealed class ConversationViewController(BattleController battle) : IBattlePart
{
    /// <summary>Metres. Flowers don't hide anybody, and without a house there would be a hole in the picture.</summary>
    private const float LeastHeight = 0.6f;
    private const float MostBreadth = 9;

    /// <summary>Metres. What is higher stands for the shade of trees and roofs, which stays.</summary>
    private const float LeastShade = 4;

    /// <summary>
    /// Of the way to those who talk. What is nearer to the camera fills the picture; beyond that only what covers them is hidden.
    /// </summary>
    private const float Foreground = 0.68f;

    /// <summary>The same for creatures, which would come nearer.</summary>
    private const float CreatureForeground = 0.88f;

    /// <summary>Metres between somebody and what covers them; what they wear and hold is nearer.</summary>
    private const float LeastGap = 0.4f;

    /// <summary>Metres. What drifts around the nexus and glows is a flat disc from so near.</summary>
    private const float MostWisp = 1.3f;

    /// <summary>Metres above the ground.</summary>
    private const float FaceHeight = 1.5f;
    private const float WaistHeight = 0.8f;

    /// <summary>Seconds between two looks.</summary>
    private const double Interval = 0.1;

    /// <summary>Metres around a body that nobody else's may cover.</summary>
    private const float BodyRadius = 0.4f;
    private const float LeastGapBehind = 1;

    private readonly List<(Renderer Renderer, ShadowMode Shadows)> _hidden = [];

    /// <summary>Whoever has stood in the way stays out of the picture for the whole talk.</summary>
    private readonly HashSet<GameCharacterController> _bystanders = [];
    private double _next;

    public void OnFrame()
    {
        var talk = battle.BattleUiController.Container.ConversationController;
        if (!talk.IsActive)
        {
            Show();
            _bystanders.Clear();
            return;
        }

        var now = battle.Stage.Time.Now;
        if (now < _next)
            return;
        _next = now + Interval;
        Show();
        var (system, camera) = (battle.CameraSystemController, battle.CameraSystemController.LocationCamera);
        var (eye, ahead, view) = (camera.Transform.Position, camera.Transform.Forward, camera.Frustum);
        var foreground = Foreground * Vector3.Dot(system.FollowPosition - eye, ahead);
        var (player, partner) = (battle.PlayerCharacter, talk.Partner);
        var renderers = battle.Stage.Rendering.Renderers;
        for (var i = 0; i < renderers.Count; i++)
        {
            var renderer = renderers[i];
            if (!renderer.IsVisible || renderer.Shadows is ShadowMode.Only or ShadowMode.Hidden)
                continue;
            var box = renderer.Bounds;
            if (renderer is MeshRenderer { Material: { Shader: "unlit" } or { Blending: not Blending.Opaque } }
                && box.Size.Length() < MostWisp && view.Touches(box))
            {
                Hide(renderer);
                continue;
            }

            if (box.Size.Y < LeastHeight || Math.Max(box.Size.X, box.Size.Z) > MostBreadth || !view.Touches(box))
                continue;
            if (renderer is MeshRenderer or ParticleRenderer && (Vector3.Dot(box.Center - eye, ahead) < foreground || Covers(box, eye, player) || Covers(box, eye, partner)))
                Hide(renderer);
        }

        foreach (var (model, body) in battle.Characters)
        {
            if (body == player || body == partner || body == talk.CurrentTarget || !body.Alive())
                continue;
            if (Vector3.Dot(model.Position - eye, ahead) < foreground * CreatureForeground / Foreground || StandsBefore(model, eye, player) || StandsBefore(model, eye, partner))
                _bystanders.Add(body);
            if (_bystanders.Contains(body))
                HideWhole(body);
        }

        // Creatures and sparks carry nothing: the lid of a chest would come and go as they move before it.
        for (var hidden = 0; hidden < _hidden.Count; hidden++)
        {
            if (_hidden[hidden].Renderer is MeshRenderer { Material.Blending: Blending.Opaque } solid && solid.Bounds.Size.Y >= LeastHeight)
                HideWhatStandsOn(solid.Bounds, renderers);
        }
    }

    public void Dispose() => Show();

    /// <summary>With all that it wears and holds.</summary>
    private void HideWhole(GameCharacterController body)
    {
        foreach (var renderer in body.Owner.Down<Renderer>())
        {
            if (renderer.IsVisible && renderer.Shadows is not (ShadowMode.Only or ShadowMode.Hidden))
                Hide(renderer);
        }
    }

    /// <summary>Seen from the camera, the two lie over each other, or it stands so close behind that it looks out between the legs.</summary>
    private static bool StandsBefore(CharacterModel one, Vector3 eye, GameCharacterController? person)
    {
        if (!person.Alive())
            return false;
        var (way, other) = (person.Transform.Position + WaistHeight * Vector3.UnitY - eye, one.Position + one.Height / 2 * Vector3.UnitY - eye);
        var share = Vector3.Dot(other, way) / way.LengthSquared();
        var aside = other - share * way;
        return share is > 0 and < 1 ? aside.Length() < BodyRadius + Math.Max(one.Height / 2, BodyRadius)
            : share > 1 && (share - 1) * way.Length() < LeastGapBehind && aside.xz().Length() < BodyRadius;
    }

    /// <summary>It stands before the face or the waist.</summary>
    private static bool Covers(Bounds box, Vector3 eye, GameCharacterController? person)
    {
        if (!person.Alive())
            return false;
        var feet = person.Transform.Position;
        return IsCrossed(box, eye, feet + FaceHeight * Vector3.UnitY) || IsCrossed(box, eye, feet + WaistHeight * Vector3.UnitY);
    }

    private static bool IsCrossed(Bounds box, Vector3 from, Vector3 to)
    {
        var way = to - from;
        var (a, b) = ((box.Min - from) / way, (box.Max - from) / way);
        var (near, far) = (Vector3.Min(a, b), Vector3.Max(a, b));
        var (enter, leave) = (Math.Max(near.X, Math.Max(near.Y, near.Z)), Math.Min(far.X, Math.Min(far.Y, far.Z)));
        return enter < leave && leave > 0 && leave < 1 - LeastGap / way.Length();
    }

    /// <summary>Or a chest would hang in the air when its crate is gone.</summary>
    private void HideWhatStandsOn(Bounds box, IReadOnlyList<Renderer> renderers)
    {
        var place = new Bounds(box.Min with { Y = box.Max.Y - 0.3f }, box.Max with { Y = box.Max.Y + 0.3f });
        for (var i = 0; i < renderers.Count; i++)
        {
            if (renderers[i] is MeshRenderer { IsVisible: true, Shadows: not (ShadowMode.Only or ShadowMode.Hidden) } thing && thing.Bounds is var other
                && other.Min.Y > place.Min.Y && place.Overlaps(other) && place.Contains(other.Center with { Y = box.Max.Y })
                && Math.Max(other.Size.X, other.Size.Z) < MostBreadth)
                Hide(thing);
        }
    }

    private void Hide(Renderer renderer)
    {
        _hidden.Add((renderer, renderer.Shadows));
        renderer.Shadows = renderer.Bounds.Size.Y < LeastShade ? ShadowMode.Hidden : ShadowMode.Only;
    }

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
