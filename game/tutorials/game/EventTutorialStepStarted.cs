/*
 * Carries a step's type and index as an immutable event, compared by value.
 */
namespace Game;

public sealed record EventTutorialStepStarted(string Type, int StepIndex) : IEvent;
