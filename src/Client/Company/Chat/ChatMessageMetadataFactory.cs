/*
 * Builds the extra data that ChatManager serializes beside a message's text. The clan member id
 * goes only into clan channels, and the division is null without a clan ladder. Shared
 * achievements are read anew at each call, so each message carries their stages at that moment.
 */
using Murvel.Client.Core;
using Murvel.Shared.Network.Chat;

namespace Murvel.Client.Company;

public static class ChatMessageMetadataFactory
{
    /// <summary>What others learn of the player with a message.</summary>
    public static ChatMessageMetadata CreateForChannel(ChatChannelViewState channel, GameManager manager) => new()
    {
        ClanMemberId = channel is ClanChatChannelViewState ? manager.ClanManager.MyClan?.PlayerUid : null,
        DivisionData = manager.LadderManager.ClanLadderModel is { } ladder
            ? new ClanDivisionChatData { LadderId = ladder.ViewDescription.Id, Division = ladder.Division }
            : null,
        AchievementData =
        [
            .. manager.RunningPlayer.AchievementsSystem.SharedAchievements.Get().Select(static one => new AchievementChatData
            {
                AchievementId = one.Description.Id, Stage = one.GetCurrentStageIndex(),
            }),
        ],
    };
}
