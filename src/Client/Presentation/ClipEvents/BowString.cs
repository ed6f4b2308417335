using Murvel.Platform.Rendering;

namespace Murvel.Client.Presentation.ClipEvents;

/// <summary>Keeps a bow's string between its tips.</summary>
public sealed class BowString : Component
{
    [Authored] private LineRenderer _lineRenderer;
    [Authored] private Transform _posTop;
    [Authored] private Transform _posBottom;

    protected override void OnLateUpdate()
    {
        // Awaits EquipmentController: hide the string with the weapon; the middle is the right palm while an unbroken bow is drawn.
        var middle = (_posTop.Position + _posBottom.Position) / 2;
        _lineRenderer.InWorld = true;
        _lineRenderer.Points.Clear();
        _lineRenderer.Points.AddRange(_posTop.Position, middle, _posBottom.Position);
    }
}
