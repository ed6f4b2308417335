/*
 * Holds the clan state and the events that listeners in the client use, whatever kind of manager
 * fills them. A subclass sets Game, fills the lists and calls the Raise methods, because C# lets
 * only the declaring class invoke an event. Public members that depend on the game answer with
 * null or Unavailable without one, while the protected shortcuts built on Manager throw. The
 * customization container is loaded on first use and then kept; a null result isn't kept, so
 * asking before the game does no harm.
 */
using Murvel.Client.Core;
using Murvel.Client.Support;
using Murvel.Model.Company;
using Murvel.Shared.Network.Clans;
using Murvel.Shared.Network.Clans.PvP;

namespace Murvel.Client.Company;

/// <summary>The part of an <see cref="IClanManager"/> that is the same whoever answers it: its state, and its news.</summary>
public abstract class ClanManagerBase
{
    protected const string UnknownLocation = "unknown";

    public event Action<ClanMemberModel>? OnMemberLocationChanged;

    public event Action<ClanMemberModel>? OnMemberOnlineStatusChanged;

    public event Action<ClanMemberModel>? OnMemberCommitmentChanged;

    public event Action<ClanCandidateModel>? OnCandidateRequestReceived;

    public event Action<ClanCandidateModel>? OnCandidateCancelRequestReceived;

    public event Action? OnPlayerLeaveClan;

    public event Action<ClanMemberModel>? OnMemberJoined;

    public event Action<ClanMemberModel>? OnMemberLeft;

    /// <summary>
    /// The flag tells whether the clan changed, as the parameter of RaiseClanBaseInfoReceived names
    /// it. The data may be null, and listeners have to allow for that.
    /// </summary>
    public event Action<ClanBaseInfoData?, bool>? OnClanBaseInfoReceived;

    public event Action<ClanPvPInfoData?>? OnClanPvPInfoReceived;

    public event Action? OnAuth;

    public event Action? OnAuthFailed;

    public event Action? OnJoinRequestAccepted;

    public event Action? OnJoinRequestDeclined;

    public event Action? OnClanCreated;

    public event Action? OnClanEdited;

    public event Action? OnPlayerKicked;

    public event Action<ClanMemberModel>? OnPersonalMessageUpdated;

    public event Action? OnWelcomeMessageUpdated;

    public event Action<ClanMemberModel>? OnRoleChanged;

    public event Action<ClanMemberModel>? OnOwnerChanged;

    public event Action? OnClanDivisionChanged;

    /// <summary>
    /// The list has no setter, so a subclass changes its contents and a reader that holds the list
    /// sees them change. The same goes for Candidates.
    /// </summary>
    public List<ClanModel> Clans { get; } = [];

    public ClanJoinModel? JoinModel { get; protected set; }

    public List<ClanCandidateModel> Candidates { get; } = [];

    /// <summary>The colours of flags and emblems.</summary>
    public ClanCustomizationContainerSO? ClanCustomizationContainer => field ??= Game?.Stage.Assets.Load<ClanCustomizationContainerSO>(
        Game.RunningWorld.References.ClanSystemDescription.Customization.CustomizationContainerPath);

    /// <summary>
    /// Null until a subclass sets it, although the type doesn't say so.
    /// </summary>
    public GameNotificationController NotificationController { get; protected set; } = null!;

    public bool IsAuthenticated { get; protected set; }

    /// <summary>
    /// Null without a game, without a world, or when the player has no clan; callers can't tell
    /// these apart from the value.
    /// </summary>
    public ClanModel? MyClan => Game?.World?.Clans.MyClan;

    /// <summary>
    /// Without a world the system counts as unavailable, so a caller needs no test of its own for
    /// the time before the game.
    /// </summary>
    public ClanSystemState SystemState => Game?.World?.Clans.SystemState ?? ClanSystemState.Unavailable;

    /// <summary>None before the game, and after it.</summary>
    protected GameManager? Game { get; set; }

    /// <summary>
    /// For code that makes sense only during a game: it fails with a clear message where Game would
    /// give null. Models and Own go through it and fail in the same way.
    /// </summary>
    protected GameManager Manager => Game ?? throw new InvalidOperationException("There is no game.");

    protected ClansModel Models => Manager.RunningWorld.Clans;

    protected ClanPlayerModel Own => Manager.RunningPlayer.Clan;

    /// <summary>
    /// Like the other Raise methods, it runs the listeners at once and in the caller's turn, and
    /// does nothing if there are none. State that listeners read should therefore be updated before
    /// the call.
    /// </summary>
    protected void RaiseMemberLocationChanged(ClanMemberModel member) => OnMemberLocationChanged?.Invoke(member);

    protected void RaiseMemberOnlineStatusChanged(ClanMemberModel member) => OnMemberOnlineStatusChanged?.Invoke(member);

    protected void RaiseMemberCommitmentChanged(ClanMemberModel member) => OnMemberCommitmentChanged?.Invoke(member);

    protected void RaiseCandidateRequestReceived(ClanCandidateModel candidate) => OnCandidateRequestReceived?.Invoke(candidate);

    protected void RaiseCandidateCancelRequestReceived(ClanCandidateModel candidate) => OnCandidateCancelRequestReceived?.Invoke(candidate);

    protected void RaisePlayerLeaveClan() => OnPlayerLeaveClan?.Invoke();

    protected void RaiseMemberJoined(ClanMemberModel member) => OnMemberJoined?.Invoke(member);

    protected void RaiseMemberLeft(ClanMemberModel member) => OnMemberLeft?.Invoke(member);

    protected void RaiseClanBaseInfoReceived(ClanBaseInfoData? info, bool isClanChanged) => OnClanBaseInfoReceived?.Invoke(info, isClanChanged);

    protected void RaiseClanPvPInfoReceived(ClanPvPInfoData? info) => OnClanPvPInfoReceived?.Invoke(info);

    protected void RaiseAuth() => OnAuth?.Invoke();

    protected void RaiseAuthFailed() => OnAuthFailed?.Invoke();

    protected void RaiseJoinRequestAccepted() => OnJoinRequestAccepted?.Invoke();

    protected void RaiseJoinRequestDeclined() => OnJoinRequestDeclined?.Invoke();

    protected void RaiseClanCreated() => OnClanCreated?.Invoke();

    protected void RaiseClanEdited() => OnClanEdited?.Invoke();

    protected void RaisePlayerKicked() => OnPlayerKicked?.Invoke();

    protected void RaisePersonalMessageUpdated(ClanMemberModel member) => OnPersonalMessageUpdated?.Invoke(member);

    protected void RaiseWelcomeMessageUpdated() => OnWelcomeMessageUpdated?.Invoke();

    protected void RaiseRoleChanged(ClanMemberModel member) => OnRoleChanged?.Invoke(member);

    protected void RaiseOwnerChanged(ClanMemberModel member) => OnOwnerChanged?.Invoke(member);

    protected void RaiseClanDivisionChanged() => OnClanDivisionChanged?.Invoke();
}
