namespace Engine;

/// <summary>What something needs along one axis: at least, at best, and its share of what is left over.</summary>
readonly record struct RoomNeed(float Min, float Preferred, float Flexible);
