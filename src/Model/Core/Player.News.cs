/*
 * Holds the news model, which stays null until the constructor assigns it.
 */
using Murvel.Model.Support;

namespace Murvel.Model.Core;

public sealed partial class Player
{
    public NewsModel News { get; private set; } = null!;
}
