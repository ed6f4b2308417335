using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Shared.Data;

namespace Murvel.Client.Challenges;

/// <summary>What adorns the header of one ladder, with colours of its own. Its ribbons fly higher while the player takes part.</summary>
public sealed class LadderHeaderArtController : ControllerBase
{
    [Authored] private SceneObject _commonRibbons;
    [Authored] private SceneObject _participationRibbons;

    [Authored] public string ArtId { get; private set; } = "";

    [Authored] public Color TimerColor { get; private set; }

    [Authored] public Color StateTextColor { get; private set; }

    public void Show(LadderStateType state)
    {
        Owner.SetActive(true);
        _commonRibbons.SetActive(state != LadderStateType.Participation);
        _participationRibbons.SetActive(state == LadderStateType.Participation);
    }
}
