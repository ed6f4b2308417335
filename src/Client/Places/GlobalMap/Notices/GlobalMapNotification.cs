using System.Numerics;

namespace Murvel.Client.Places;

/// <summary>News about a place of the world map.</summary>
/// <param name="Body">A term, as the header is.</param>
/// <param name="Icon">The id of a sprite.</param>
/// <param name="MapPosition">Where the camera goes if the player wants to see it.</param>
/// <param name="Ts">What a timer counts down to, by the server's clock; 0 for none.</param>
/// <param name="ShownCallback">Called when the player is about to see it.</param>
public sealed record GlobalMapNotification(string Body, string Header, string Icon, Vector3 MapPosition, double Ts, Action? ShownCallback);
