using Murvel.Model.Core;
using Murvel.Platform.Stages;

namespace Murvel.Client.Places;

/// <content>A sun that a pin holds in its place.</content>
public sealed partial class SunLightSystem
{
    /// <summary>Hours a second in which a sun that is set free makes up with the clock.</summary>
    private const float CatchUpSpeed = 0.6f;

    private float? _heldHour;
    private IRequirement? _release;

    private bool IsReleased => _release is null || _battle is null || _release.Check(_battle.Player, _battle.World);

    private void HoldSun(SunLightSystemData data)
    {
        _release = data.HeldUntil.Length > 0 ? _battle?.World.References.Requirements[data.HeldUntil].Requirement : null;
        if (!IsReleased)
            _heldHour = data.HeldHour;
    }

    private void AdvanceHeldHour()
    {
        if (_heldHour is not { } hour || !IsReleased)
            return;

        var step = CatchUpSpeed * Stage.Time.Delta;
        _heldHour = DayNightTimeModel.Clamp24Hours(ClockHour - hour) <= step ? null : DayNightTimeModel.Clamp24Hours(hour + step);
    }
}
