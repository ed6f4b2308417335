using System.Collections;
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>
/// A short text that rises from a point of the interface and fades. It comes from the object cache and returns by itself.
/// </summary>
public sealed class UiNotifyHudController : PoolItemController
{
    public const string Address = "@UiNotifyHud";

    [Authored] private CanvasGroup _group;
    [Authored] private Text _label;
    [Authored] private Color _badColor;
    [Authored] private Color _goodColor = new(0, 1, 0);
    [Authored] private Color _neutralColor;

    /// <summary>Where the rise ends.</summary>
    [Authored] private Vector3 _offset = new(0, 100, 0);

    /// <summary>Seconds before it begins to fade.</summary>
    [Authored] private float _alphaDelay = 0.1f;

    /// <summary>Lets one rise from a place on the screen.</summary>
    public static void ShowAt(GameManager manager, string text, Vector3 place, NotifyHudType type = NotifyHudType.Neutral, float delay = 0)
    {
        var root = manager.UiManager.NotifyManager.NotifyRoot.Owner;
        if (manager.CacheManager.TakeByPath<UiNotifyHudController>(Address, root) is not { } notice)
            return;
        notice.Init(manager);
        notice.Transform.Position = place;
        notice.Show(text, size: 26, delay, speed: 1.5f, type);
    }

    public void Init(GameManager manager) => InnerInit(manager);

    /// <param name="text">Translated already.</param>
    /// <param name="delay">Seconds before it appears.</param>
    /// <param name="speed">Seconds that the rise takes.</param>
    public void Show(string text, float size, float delay, float speed, NotifyHudType type)
    {
        _label.SetLocalizedText(text);
        _label.Size = size;
        _label.Color = type switch { NotifyHudType.Bad => _badColor, NotifyHudType.Good => _goodColor, _ => _neutralColor };
        _label.Transform.LocalPosition = Vector3.Zero;
        Run(Rise(delay, speed));
    }

    public override void Prepare() => _group.Alpha = 0;

    public override void Dispose()
    {
        StopAll();
        base.Dispose();
    }

    private IEnumerator Rise(float delay, float duration)
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        for (var time = 0f; time < duration; time += Stage.Time.Delta)
        {
            _label.Transform.LocalPosition = _offset * MathF.Sin(time / duration * MathF.PI / 2);
            _group.Alpha = 1 - Math.Clamp((time - _alphaDelay) / Math.Max(0.01f, duration - _alphaDelay), 0, 1);
            yield return null;
        }
        Dispose();
    }
}
