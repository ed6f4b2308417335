namespace Murvel.Client.Tests.Core;

/// <summary>The language, the log of shared code and the game's instance are one for the process, so whole games run one by one.</summary>
[CollectionDefinition(nameof(WholeGame), DisableParallelization = true)]
public sealed class WholeGame;
