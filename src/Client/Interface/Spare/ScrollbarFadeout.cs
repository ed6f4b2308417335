using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Shows a scroll bar only while its view moves.</summary>
public sealed class ScrollbarFadeout : Component
{
    [Authored] private ScrollView _scrollRect;
    [Authored] private CanvasGroup _canvasGroup;

    /// <summary>Alpha a second.</summary>
    public float Speed { get; set; } = 1;

    protected override void OnUpdate() =>
        _canvasGroup.Alpha = _scrollRect.Velocity != Vector2.Zero ? 1 : Math.Max(0, _canvasGroup.Alpha - Stage.Time.Delta * Speed);
}
