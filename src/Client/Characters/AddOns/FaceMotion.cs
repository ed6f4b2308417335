using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Platform.Animation;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;

namespace Murvel.Client.Characters;

/// <summary>Blinks, and moves the mouth of whoever speaks. It works on top of the pose, which shuts the mouth and opens the eyes.</summary>
public sealed class FaceMotion : Component, IPoseListener
{
    /// <summary>Seconds.</summary>
    private const float Blink = 0.13f;
    private const float ShortestLook = 1.2f;
    private const float LongestLook = 5;

    /// <summary>Syllables a second, of which some are louder.</summary>
    private const float Syllables = 4.5f;

    /// <summary>A mouth that opens less stays shut.</summary>
    private const float LeastOpen = 0.3f;

    private static readonly Vector3 ToFace = Vector3.UnitZ * FaceBones.Depth;

    private Transform? _lids;
    private Transform? _speech;
    private HeadTurn? _head;
    private double _nextBlink;

    public void OnAnimatorIK(int layer)
    {
        if (_lids is null || _speech is null)
            return;

        var now = Stage.Time.Now;
        if (now > _nextBlink + Blink)
            _nextBlink = now + Stage.Random.Range(ShortestLook, LongestLook);
        if (now >= _nextBlink)
            _lids.LocalPosition += ToFace;

        if (now >= _head?.SpeaksUntil)
            return;
        var phase = (float)(now * Syllables % 100);
        var open = MathF.Abs(MathF.Sin(phase * MathF.PI)) * (0.55f + 0.9f * Noise.At(phase * 0.6f, 0.5f));
        if (open < LeastOpen)
            return;
        _speech.LocalPosition += ToFace;
        _speech.LocalScale = new Vector3(1.15f - 0.3f * open, open, 1);
    }

    protected override void OnStart()
    {
        var skeleton = Get<Skeleton>()!;
        (_lids, _speech, _head) = (skeleton.Find(FaceBones.Lids), skeleton.Find(FaceBones.Speech), Get<HeadTurn>());
    }
}
