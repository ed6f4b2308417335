/*
 * Moves one spirit from rest to rest around the origin of its parent's space. Init draws its
 * random traits and begins the first way. UpdateTransform advances one timer, from which it
 * derives the place on the arc, the fade and the facing; when moving and resting time are both
 * over, BeginMove picks the next end and flips the fade.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>Drifts along half circles from one rest to the next. It fades out on one way and in again on the next.</summary>
public sealed class NexusSpirit : Component
{
    /// <summary>It bobs and turns.</summary>
    [Authored] private Transform _body;

    /// <summary>Its height over one round, from 0 to 1.</summary>
    [Authored] private Curve _baseMovement = Curve.Line(0, 1, 1, 1);

    private (float Inner, float Outer) _ring;
    private (Vector3 Start, Vector3 Center, float Degrees) _arc;
    private (float Moving, float Resting, float Fading, float Bobbing) _seconds;
    private float _rotationSpeed;
    private float _timer;
    private bool _fadesOut;

    private List<Renderer> Renderers => field ??= [.. Owner.Down<MeshRenderer>()];

    public void Init(float inner, float outer)
    {
        var random = Stage.Random;
        (_ring, _fadesOut, _rotationSpeed) = ((inner, outer), random.Value < 0.5f, random.Range(2f, 4f));
        (_seconds.Fading, _seconds.Bobbing) = (random.Range(1.5f, 2.5f), random.Range(3f, 5f));
        (Transform.LocalPosition, Transform.LocalScale) = (default, new Vector3(random.Range(0.8f, 1)));
        BeginMove();
    }

    public void UpdateTransform(Vector3 camera)
    {
        _timer += Stage.Time.Delta;
        if (_timer >= _seconds.Moving + _seconds.Resting)
            BeginMove();

        // Kept from before the move, because the difference gives the direction of travel.
        var before = Transform.Position;
        // A half turn about the midpoint carries the start onto the end. The share stops at 1, so
        // the spirit stays there while it rests.
        var turn = Angles.FromEuler(0, _arc.Degrees * Math.Min(_timer / _seconds.Moving, 1), 0);
        Transform.LocalPosition = _arc.Center + Vector3.Transform(_arc.Start - _arc.Center, turn);
        // Fading takes at most 2.5 seconds and moving at least 4, so the fade is over before the
        // spirit arrives.
        var faded = Math.Min(_timer / _seconds.Fading, 1);
        Show(_fadesOut ? 1 - faded : faded);
        // The bobbing follows the stage's clock and not the timer, so a new way doesn't make it
        // jump.
        _body.LocalPosition = Vector3.UnitY * _baseMovement.At((float)(Stage.Time.Now / _seconds.Bobbing % 1));
        // It looks along its way while moving and towards the camera while resting.
        var facing = (_timer < _seconds.Moving ? Transform.Position - before : camera - before) with { Y = 0 };
        _body.Rotation =
            Quaternion.Slerp(_body.Rotation, Angles.LookRotation(facing, Vector3.UnitY), Math.Min(Stage.Time.Delta * _rotationSpeed, 1));
    }

    private void Show(float share)
    {
        foreach (var renderer in Renderers)
        {
            renderer.Enabled = share > 0;
            // The share scales the material's own alpha, not the last result, so the fade doesn't
            // build up from frame to frame.
            if (renderer.Material is { Color: var color })
                renderer.OwnOverrides().Set(ShaderProperties.BaseColorId, color.WithAlpha(color.A * share));
        }
    }

    private void BeginMove()
    {
        // The way starts where the spirit is now, which is the origin itself the first time.
        var (random, start) = (Stage.Random, Transform.LocalPosition);
        var (x, z) = MathF.SinCos(random.Range(0, MathF.Tau));
        // Only the inner half of the ring is used: radii of 2 and 4 give ends between 2 and 3 from
        // the origin.
        var end = new Vector3(x, 0, z) * (_ring.Inner + random.Range(0, _ring.Outer - _ring.Inner) / 2);

        // It bends away from the nexus, not through it.
        _arc = (start, (start + end) / 2, start.Z * end.X - start.X * end.Z < 0 ? -180 : 180);
        (_timer, _fadesOut, _seconds.Moving, _seconds.Resting) = (0, !_fadesOut, random.Range(4f, 6f), random.Range(5f, 10f));
    }
}
