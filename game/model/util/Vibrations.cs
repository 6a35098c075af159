namespace Game;

/// <summary>The duration of a vibration in milliseconds.</summary>
public enum VibrationIntensity { Light = 9, Moderate = 12, Strong = 20 }

/// <summary>Lets the device vibrate, if it can and the player has enabled it.</summary>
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
