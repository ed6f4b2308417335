namespace Murvel.Client.Support;

/// <summary>What the page of a social network, in which the game runs, does for it. It answers later, with the name of a call and a JSON text.</summary>
public interface IPageSdk
{
    /// <param name="onAnswer">Hears all answers.</param>
    void SetReceiver(Action<string, string> onAnswer);

    void Call(string function, params IReadOnlyList<string> arguments);

    /// <summary>Empty if the page doesn't know.</summary>
    string Read(string function);
}
