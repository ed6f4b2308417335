/*
 * Keeps the point the camera looks at within a rectangle on the ground. UpdatePositionLimits works
 * out its corners from the chunk grid and the margins, and ClampCameraPosition applies them, so
 * limits must be set before the first clamp. The margins grow with the zoom only in builder mode.
 */
using System.Numerics;
using Murvel.Platform.Templates;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <content>Keeps the camera away from the edge of the location.</content>
public sealed partial class CameraSystemController
{
    /// <summary>Metres from the left and the near edge.</summary>
    private const float LbLimitDefault = 7;

    /// <summary>Metres from the right and the far edge.</summary>
    private const float RtLimitDefault = 9;

    /// <summary>Factors of the margins while building: zoomed out, and zoomed in.</summary>
    [Authored] private Vector2 _zoomBorderOffsetMultiplier = new(2, 1);
    [Authored] private Vector2 _clanZoomBorderOffsetMultiplier = new(2, 1);

    private Vector2 _lbLimit;
    private Vector2 _rtLimit;

    public void ResetPositionLimits() => ScaleMargins(1);

    /// <summary>
    /// Half a cell is added outwards on each side. With cells of 10, the first at 0 and an offset
    /// of 7, the lower limit is 0 + 7 - 5 = 2. The offsets' Y is dropped.
    /// </summary>
    public void UpdatePositionLimits(Vector3 lbOffset, Vector3 rtOffset)
    {
        var grid = _battleController.Location.Description.ChunksGrid;
        var halfCell = new Vector2(grid.CellSize / 2);
        _lbLimit = (grid.Grid2World((0, 0)) + lbOffset).xz() - halfCell;
        _rtLimit = (grid.Grid2World((grid.SizeX - 1, grid.SizeY - 1)) - rtOffset).xz() + halfCell;
    }

    /// <summary>
    /// Global locations use their own bounds and ignore the margins. Height is kept. Should margins
    /// overlap in a small location, the upper limit wins, being applied last.
    /// </summary>
    public Vector3 ClampCameraPosition(Vector3 target)
    {
        var location = _battleController.Location.Description;
        var (min, max) = location.Global
            ? (location.ChunksGridSpaceTransform.Min, location.ChunksGridSpaceTransform.Max)
            : (_lbLimit, _rtLimit);
        return Vector2.Min(Vector2.Max(target.xz(), min), max).ToV3(target.Y);
    }

    private void OnZoomChanged(float value)
    {
        // With (2, 1), a value of 0 doubles the margins to 14 and 18, 0.5 gives 10.5 and 13.5, and
        // 1 leaves 7 and 9.
        var range = _battleController.Location.IsMyClanBase ? _clanZoomBorderOffsetMultiplier : _zoomBorderOffsetMultiplier;
        ScaleMargins(_battleController.BattleUiController.State == BattleUiState.Builder ? float.Lerp(range.X, range.Y, value) : 1);
    }

    private void ScaleMargins(float factor) =>
        UpdatePositionLimits(new Vector3(LbLimitDefault * factor), new Vector3(RtLimitDefault * factor));
}
