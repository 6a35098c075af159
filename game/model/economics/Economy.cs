using Game.Model.Modes;

namespace Game.Model.Economics;

/// <summary>What things cost and bring in a mode, at the point that the player has reached.</summary>
public sealed class Economy(GameModeDefinition definition, EconomyStateSO state)
{
    public GameModeDefinition Definition => definition;
    public EconomyStateSO State => state;
}
