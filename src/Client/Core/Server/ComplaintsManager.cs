/*
 * Posts a complaint about an assault, naming the assault and its replay, and does nothing with the
 * reply.
 */
using Murvel.Shared.Network;

namespace Murvel.Client.Core;

/// <summary>Sends the player's complaints.</summary>
public sealed class ComplaintsManager(ServerLine line)
{
    public void SendAssaultComplaint(string assaultId, string replayId) => line.Post(
        line.Urls.ComplaintsUrl, CommandType.assault_complaint, new() { ["assaultId"] = assaultId, ["replayId"] = replayId }, (_, _) =>
            { }, log: true);
}
