// Jack on stage; the faces hang below while a scene plays.
