using Murvel.Client.Core;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Points to where a quest's character is going. No quest sends anybody over the world map, so it stays hidden.</summary>
public sealed class QuestCharacterGlobalMapMovementController : ControllerBase
{
    [Authored] private Arrow _arrow;

    public void Init() => Hide();

    public void Show() => _arrow.Owner.SetActive(true);

    public void Hide() => _arrow.Owner.SetActive(false);
}
