namespace Murvel.Model.Core;

public sealed partial class Player
{
    public AIChatModel AIChat { get; }
}
