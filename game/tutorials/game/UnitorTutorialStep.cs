namespace Game;

public enum TutorPose
{
    DontChange, CurlUp, Dramatic, Grandiose, HeadScratch, HiBoss, Idle, Pointing, PointingExcited, ThumbsUp, GrandioseHappy,
}

/// <summary>A short movement that the tutor character makes once.</summary>
public enum TutorGesture { None, Achoo, Dramatic, Giddy, GoAhead, HeadScratch, HiBoss, OhYeah, PointDown, PointUp }

/// <summary>The position of the tutor character on the screen.</summary>
public enum TutorScreenPos { DontChange, Default, InYourFace, BuyButton, TestIt, Lower, OpenMysteryBox, TopSmall }

public enum TutorBreathingStyle { Normal, Excited }

/// <summary>A tutorial step with a character that speaks.</summary>
public sealed class UnitorTutorialStep : ATutorialStep
{
    /// <summary>Whether the tutor character is visible. While it is hidden, it does not speak either.</summary>
    public bool Active { get; init; } = true;
    public bool Bounce { get; init; } = true;
    public TutorPose Pose { get; init; }
    public TutorGesture Gesture { get; init; }
    public TutorScreenPos ScreenPos { get; init; }
    public TutorBreathingStyle BreathingStyle { get; init; }
    public GameModeTermSelector? BubbleTerm { get; init; }

    public override string? GetBubbleTerm() => BubbleTerm?.Term;

    public override string GetBubbleMessage()
    {
        const int longest = 20, left = 17;
        string message = BubbleTerm?.GetTranslation(Terms.Languages.First()).ReplaceLineEndings(" ") ?? "";
        return message.Length > longest ? message[..left] + "..." : message;
    }
}

/// <inheritdoc/>
public sealed class UnitorTutorialStepList : ATutorialStepList<UnitorTutorialStep>;
