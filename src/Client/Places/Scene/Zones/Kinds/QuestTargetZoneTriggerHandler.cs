using Murvel.Model.Places;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Only marks a place for quests.</summary>
[TypeKey<ZoneTriggerHandler>("quest_target")]
public sealed class QuestTargetZoneTriggerHandler(BattleController battle, ZoneTriggerDescription zone) : ZoneTriggerHandler(battle, zone);
