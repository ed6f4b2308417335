using Murvel.Model.Challenges;

namespace Murvel.Model.Core;

/// <content>The ladders.</content>
public sealed partial class World
{
    /// <summary>Empty until the client has asked the server.</summary>
    public LaddersModel Ladders => field ??= new LaddersModel(this);
}
