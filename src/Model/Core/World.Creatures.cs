/*
 * Holds three models that stay null until Create builds them; BehaviourScenarioStates gets only
 * saved data, the others the world too.
 */
using Murvel.Model.Characters;
using Murvel.Model.Places;
using Murvel.Model.Story;

namespace Murvel.Model.Core;

public sealed partial class World
{
    public BehaviourScenarioStatesModel BehaviourScenarioStates { get; private set; } = null!;

    public ConversationsModel Conversations { get; private set; } = null!;

    public SafecrackerModel Safecracker { get; private set; } = null!;
}
