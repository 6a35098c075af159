namespace Framework;

/// <summary>Where random numbers come from. Whole numbers stay below their upper bound.</summary>
public interface IRandom
{
    /// <summary>From 0 to 1.</summary>
    float Next();
    bool NextBool();
    int NextInt();
    int NextInt(int max);
    int NextInt(int min, int max);
    float NextFloat();
    float NextFloat(float max);
    float NextFloat(float min, float max);
}
