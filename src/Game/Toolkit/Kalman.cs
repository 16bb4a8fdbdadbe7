using System.Numerics;

namespace Tavi.Toolkit;

/// <summary>Smooths a noisy measurement.</summary>
public sealed class Kalman(float initValue = 0)
{
    readonly KalmanForVector3 filter = new(new Vector3(initValue));

    /// <summary>Takes a measurement in and gives the new estimate.</summary>
    public float Update(float measurement) => filter.Update(new Vector3(measurement)).X;
}

/// <summary>Smooths three noisy measurements, each by itself.</summary>
public sealed class KalmanForVector3(Vector3 initValue = default)
{
    const float ProcessNoise = 0.0001f, MeasurementNoise = 0.01f;

    Vector3 error = initValue, gain = initValue, estimate = initValue;

    public Vector3 Update(Vector3 measurement)
    {
        var expected = error + new Vector3(ProcessNoise);
        gain = expected / (expected + new Vector3(MeasurementNoise));
        error = MeasurementNoise * gain;
        return estimate += (measurement - estimate) * gain;
    }
}
