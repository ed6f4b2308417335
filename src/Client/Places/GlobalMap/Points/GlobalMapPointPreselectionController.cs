/*
 * Lays a ring around a place by moving and scaling one scene object, which is switched on and off.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>The ring around the place at which a gamepad points.</summary>
public sealed class GlobalMapPointPreselectionController : ControllerBase
{
    [Authored] private float _scale = 1;

    public void Show(IPreselectionInfoProvider place)
    {
        // The radius stretches X and Z alone, so the height stays the same.
        Transform.LocalScale = new Vector3(place.Radius * _scale, 1, place.Radius * _scale);
        Transform.Position = place.Center;
        Owner.SetActive(true);
    }

    public void Hide() => Owner.SetActive(false);
}
