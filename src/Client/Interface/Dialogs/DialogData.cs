namespace Murvel.Client.Interface;

/// <summary>A window that the game knows.</summary>
/// <param name="Type">The name of the window's class, without its namespace.</param>
/// <param name="Id">The same as the window's own <see cref="DialogController.DialogId"/>.</param>
public sealed record DialogData(string TemplateAddress, string Type, string Id);
