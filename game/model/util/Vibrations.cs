namespace Game;

/// <summary>In milliseconds.</summary>
public enum VibrationIntensity { Light = 9, Moderate = 12, Strong = 20 }

/// <summary>Small answers that the player feels, if he has switched them on and the device can.</summary>
public static class Vibrations
{
    public static bool VibrationsEnabled
    {
        get => SaveData.AppData.VibrationsEnabled;
        set => SaveData.AppData.VibrationsEnabled = value;
    }

    public static void Vibrate(VibrationIntensity intensity) => Vibrate((int)intensity);

    public static void Vibrate(int milliseconds)
    {
        if (SaveData.IsLoaded && VibrationsEnabled) Device.Vibrate(milliseconds);
    }
}
