using Murvel.Client.Interface;

namespace Murvel.Client.Company;

/// <summary>Opens the replays of an assault.</summary>
/// <param name="cheatReplayData">A replay as Base64 text, for developers: shown in place of the server's.</param>
public sealed class ClanPvPReplayDialogContext(string assaultId = "", string cheatReplayData = "") : DialogContext(ClanPvPReplayDialog.Id)
{
    public string AssaultId => assaultId;

    public string CheatReplayData => cheatReplayData;
}
