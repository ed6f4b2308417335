/*
 * Moves a barman's bottle and glass between hands and bar, and switches the glass-wiping object on
 * and off. Each prop is handed over with PutAt, which makes the holder its parent and drops its
 * former offset. The right hand takes the bottle, the left hand the glass.
 */
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>What a barman's clips do with bottle and glass.</summary>
public sealed class BarmenEvents : Component
{
    [Authored] private SceneObject _bottleObject;
    [Authored] private SceneObject _glassObject;
    [Authored] private SceneObject _glassWiping;
    [Authored] private Transform _handLeft;
    [Authored] private Transform _handRight;
    [Authored] private Transform _barGlass;
    [Authored] private Transform _barBottle;

    public void GlassWiping() => _glassWiping.SetActive(true);

    public void GlassWipingFinish() => _glassWiping.SetActive(false);

    public void GrabBottle() => _bottleObject.PutAt(_handRight);

    public void GlassGrab() => _glassObject.PutAt(_handLeft);

    public void PlaceGlass() => _glassObject.PutAt(_barGlass);

    public void PlaceBottle() => _bottleObject.PutAt(_barBottle);

    /// <summary>
    /// Begins from the resting state: no wiping, both props on the bar, wherever they were
    /// authored.
    /// </summary>
    protected override void OnStart()
    {
        GlassWipingFinish();
        PlaceGlass();
        PlaceBottle();
    }
}
