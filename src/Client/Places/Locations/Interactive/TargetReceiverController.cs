using Murvel.Client.Core;
using Murvel.Model.Places;

namespace Murvel.Client.Places;

/// <summary>A gate, or anything else whose tree watches a lever's switch.</summary>
public sealed class TargetReceiverController : BehaviourObjectController, ITargetTriggerUser
{
    private TargetReceiverGenItem? _settings;

    public string TriggerId => _settings?.TriggerId ?? "";

    /// <summary>The term for a player who tries it while the switch is off.</summary>
    public string CheckFailedPhrase => _settings?.CheckFailedPhrase ?? "";

    public override string ControllerTag => "target_receiver";

    public override void Init(
        GameManager manager, BattleController battleController, LocationModel location, LocationDecorObjectView view, GenItem? genItem)
    {
        base.Init(manager, battleController, location, view, genItem);
        _settings = Expect<TargetReceiverGenItem>(genItem);
    }
}
