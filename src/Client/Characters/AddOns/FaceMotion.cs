using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Platform.Animation;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>Blinks, and moves the mouth of whoever speaks, which droops at sad words. It works on top of the pose, which shuts the mouth and opens the eyes.</summary>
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
    private static readonly Vector3 OverFrown = Vector3.UnitZ * 0.02f;

    private Transform? _lids;
    private Transform? _speech;
    private Transform? _frown;
    private GameCharacterController? _character;
    private double _nextBlink;

    /// <summary>In the stage's time.</summary>
    [NotAuthored]
    public double SpeaksUntil { get; set; }

    public void OnAnimatorIK(int layer)
    {
        if (_lids is null || _speech is null || _frown is null)
            return;

        var now = Stage.Time.Now;
        if (now > _nextBlink + Blink)
            _nextBlink = now + Stage.Random.Range(ShortestLook, LongestLook);
        if (now >= _nextBlink)
            _lids.LocalPosition += ToFace;

        var isSad = IsSad();
        if (isSad)
            _frown.LocalPosition += ToFace;

        if (now >= SpeaksUntil)
            return;
        var phase = (float)(now * Syllables % 100);
        var open = MathF.Abs(MathF.Sin(phase * MathF.PI)) * (0.55f + 0.9f * Noise.At(phase * 0.6f, 0.5f));
        if (open < LeastOpen)
            return;
        _speech.LocalPosition += isSad ? ToFace + OverFrown : ToFace;
        _speech.LocalScale = new Vector3(1.15f - 0.3f * open, open, 1);
    }

    protected override void OnStart()
    {
        var skeleton = Get<Skeleton>()!;
        (_lids, _speech, _frown) = (skeleton.Find(FaceBones.Lids), skeleton.Find(FaceBones.Speech), skeleton.Find(FaceBones.Frown));
        _character = Owner.Up<GameCharacterController>();
    }

    /// <summary>The player feels with those who speak from afar.</summary>
    private bool IsSad() =>
        _character is { PreviewMode: false, IsDisposed: false, BattleController.BattleUiController.Container.ConversationController: { Current: { } talk } open }
        && open.CurrentTarget == _character && talk.Lines[open.Step].PortraitEmotion == "negative";
}
