using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Physics;

namespace Murvel.Client.Places;

/// <summary>Makes a thing of the scene a button. A <see cref="ColliderPointer"/> presses it.</summary>
public sealed class ColliderButton : ControllerBase
{
    /// <summary>Real seconds; a longer press is no click.</summary>
    private const float LongestClick = 0.2f;

    /// <summary>Pixels.</summary>
    private const float ClickSlip = 30;

    private bool _isPress;
    private float _pressTime;
    private Vector2 _positionPress;

    public event Action? OnClick;

    /// <summary>None for one that can't be ringed.</summary>
    public IPreselectionInfoProvider? PreselectionInfoProvider { get; set; }

    public void CallOnClick() => OnClick?.Invoke();

    public BoxCollider? GetCollider() => Get<BoxCollider>();

    public void Press(Vector2 pointer)
    {
        if (Enabled)
            (_isPress, _pressTime, _positionPress) = (true, 0, pointer);
    }

    public void Release(Vector2 pointer)
    {
        if (_isPress && Enabled && _pressTime < Stage.Time.Scale * Math.Max(Stage.Time.RealDelta, LongestClick)
            && Vector2.Distance(pointer, _positionPress) < ClickSlip)
            CallOnClick();
        _isPress = false;
    }

    protected override void OnUpdate()
    {
        if (_isPress)
            _pressTime += Stage.Time.Delta;
    }
}
