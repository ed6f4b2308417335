using Murvel.Client.Core;

namespace Murvel.Client.Places;

/// <summary>Tells that a quest's character is on the way. Like its <see cref="QuestCharacterGlobalMapMovementController"/> it stays hidden.</summary>
public sealed class QuestCharacterGlobalMapMovementStatusController : ControllerBase
{
    public void Init() => Hide();

    public void Show() => Owner.SetActive(true);

    public void Hide() => Owner.SetActive(false);
}
