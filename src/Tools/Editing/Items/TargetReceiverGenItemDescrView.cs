/*
 * Extends an item with a trigger's id and a phrase for a failed check.
 * TargetTriggerGenItemDescrView keeps its id under the same key, "trigger_id".
 */
using Murvel.Shared.Factories;

namespace Murvel.Tools.Editing;

/// <summary>An object that answers to a trigger.</summary>
[TypeKey<GenNodeComponentDescrView>("target_receiver")]
public sealed class TargetReceiverGenItemDescrView : GenItemDescrView
{
    [DescrKey("trigger_id", Always = true)]
    public string TriggerId { get; set; } = "";

    [DescrKey("check_failed_phrase", Always = true)]
    public string CheckFailedPhrase { get; set; } = "";
}
