using Murvel.Client.Core;
using Murvel.Client.Support;
using Murvel.Model.Company;
using Murvel.Shared.Network.Clans;
using Murvel.Shared.Network.Clans.PvP;

namespace Murvel.Client.Company;

/// <summary>
/// The player's clan and the way into one. Each operation calls back one of its two callbacks; what has changed by then is in the
/// models, and the event about it comes last.
/// </summary>
public interface IClanManager : IGamePart
{
    event Action<ClanMemberModel>? OnMemberLocationChanged;

    event Action<ClanMemberModel>? OnMemberOnlineStatusChanged;

    event Action<ClanMemberModel>? OnMemberCommitmentChanged;

    event Action<ClanCandidateModel>? OnCandidateRequestReceived;

    event Action<ClanCandidateModel>? OnCandidateCancelRequestReceived;

    event Action? OnPlayerLeaveClan;

    event Action<ClanMemberModel>? OnMemberJoined;

    event Action<ClanMemberModel>? OnMemberLeft;

    /// <summary>The server has answered the player's sign-in; the flag tells whether it names another clan than before.</summary>
    event Action<ClanBaseInfoData?, bool>? OnClanBaseInfoReceived;

    /// <inheritdoc cref="OnClanBaseInfoReceived"/>
    event Action<ClanPvPInfoData?>? OnClanPvPInfoReceived;

    event Action? OnAuth;

    event Action? OnAuthFailed;

    event Action? OnJoinRequestAccepted;

    event Action? OnJoinRequestDeclined;

    event Action? OnClanCreated;

    /// <summary>The clan's name, language or icon has changed.</summary>
    event Action? OnClanEdited;

    event Action? OnPlayerKicked;

    event Action<ClanMemberModel>? OnPersonalMessageUpdated;

    event Action? OnWelcomeMessageUpdated;

    event Action<ClanMemberModel>? OnRoleChanged;

    /// <summary>Names the new leader.</summary>
    event Action<ClanMemberModel>? OnOwnerChanged;

    event Action? OnClanDivisionChanged;

    ClanSystemState SystemState { get; }

    ClanModel? MyClan { get; }

    /// <summary>What the last search has found, or the clan that the player has asked to join.</summary>
    List<ClanModel> Clans { get; }

    /// <summary>The player's own open request to join a clan.</summary>
    ClanJoinModel? JoinModel { get; }

    /// <summary>Those who ask to join the player's clan, in the order in which they came.</summary>
    List<ClanCandidateModel> Candidates { get; }

    /// <summary>The colours of flags and emblems.</summary>
    ClanCustomizationContainerSO? ClanCustomizationContainer { get; }

    IClanNetController NetController { get; }

    /// <summary>Its notices are counted on the clan's buttons, and shown when the clan's window opens.</summary>
    GameNotificationController NotificationController { get; }

    /// <summary>The server knows who is connected.</summary>
    bool IsAuthenticated { get; }

    /// <summary>Signs the player in on the clan server, which answers with all about the player's clan.</summary>
    void Auth(Action? onSuccess, Action? onFail);

    void CreateClan(ClanInfoRequest request, Action? onSuccess, Action<ClanCreateErrorType>? onFail);

    /// <summary>Sends what differs, one after the other. What was changed before something fails stays changed.</summary>
    void EditClan(ClanInfoRequest request, Action? onSuccess, Action<ClanEditErrorType>? onFail);

    /// <param name="clanName">A part of it; empty for all.</param>
    /// <param name="language">A language's code, or "any".</param>
    void SearchClan(string clanName, string language, Action? onSuccess, Action? onFail);

    void JoinClan(string clanId, Action? onSuccess, Action? onFail);

    void CancelMyJoinRequest(Action? onSuccess, Action? onFail);

    void LeaveClan(Action? onSuccess, Action? onFail);

    void AcceptJoinRequest(string requestId, Action? onSuccess, Action? onFail);

    void DeclineJoinRequest(string requestId, Action? onSuccess, Action? onFail);

    void KickMember(string memberUid, Action? onSuccess, Action? onFail);

    /// <summary>Tells the others where the player is.</summary>
    void LocationUpdate(Action? onSuccess = null, Action? onFail = null);

    void UpdatePersonalMessage(string message, Action? onSuccess, Action? onFail);

    void UpdateWelcomeMessage(string message, Action? onSuccess, Action? onFail);

    /// <summary>Clans can be reached from here.</summary>
    bool IsPlayerOnSafeLocation();
}
